export interface ScanOptions {
  /** Stands above the picture of the camera. */
  prompt: string;
  /** For codes that are wider than the phone. */
  orientation?: "landscape";
  torchButton: boolean;
  keepHistory: boolean;
  /** How long the text that was read is shown, in milliseconds. */
  resultTime: number;
  animations: boolean;
  beep: boolean;
}

/** What the phone shell offers to the page when the application runs inside it. */
interface PhoneShell {
  /** Opens an outside page in the in-app browser. */
  openPage?: (url: string, options: string) => void;
  /** Reads a barcode or QR code; gives nothing when the user cancels. */
  scan?: (options?: ScanOptions) => Promise<string | undefined>;
  hideSplash?: () => void;
  onPush?: (received: (payload: unknown) => void) => void;
}

declare global {
  interface Window {
    phoneShell?: PhoneShell;
  }
}

export const phoneShell = (): PhoneShell => window.phoneShell ?? {};

/** Opens an outside page without giving it access to ours. */
export function openOutside(address: string) {
  // The office types "exemplo.com/quiz".
  const url = address.trim().replace(/^[\w-]+(\.[\w-]+)+(:\d+)?([/?#]|$)/, "https://$&");
  if (!/^(https?:|tel:|mailto:|whatsapp:|blob:|\/)/i.test(url)) return;
  const { openPage } = phoneShell();
  if (openPage) openPage(url, "location=no");
  else window.open(url, "_blank", "noopener,noreferrer");
}
