const MAX_WIDTH = 900;
const MAX_HEIGHT = 1000;

export interface Photo {
  /** The reduced picture as a JPEG in base64 text. */
  base64: string;
  isPortrait: boolean;
}

/** Reduces a camera's picture to what is worth sending. Browsers draw it upright, as its camera noted. */
export async function readPhoto(address: string): Promise<Photo> {
  const image = new Image();
  // `decode` gives up on the very large pictures of newer cameras.
  await new Promise((onload, onerror) => Object.assign(image, { onload, onerror, src: address }));
  const scale = Math.min(1, MAX_WIDTH / image.naturalWidth, MAX_HEIGHT / image.naturalHeight);
  const width = Math.round(image.naturalWidth * scale);
  const height = Math.round(image.naturalHeight * scale);
  const canvas = Object.assign(document.createElement("canvas"), { width, height });
  const context = canvas.getContext("2d");
  if (!context) throw new Error("No canvas");
  // What is transparent would turn black.
  context.fillStyle = "white";
  context.fillRect(0, 0, width, height);
  context.imageSmoothingQuality = "high";
  context.drawImage(image, 0, 0, width, height);
  return { base64: canvas.toDataURL("image/jpeg", 0.8).replace(/^.*,/, ""), isPortrait: height > width };
}
