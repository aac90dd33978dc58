interface Player {
  destroy: () => void;
}

interface PlayerOptions {
  videoId: string;
  width: string;
  height: string;
  playerVars: Record<string, string | number>;
  events: { onStateChange: (event: { data: number }) => void };
}

declare global {
  interface Window {
    YT?: { Player?: new (place: HTMLElement, options: PlayerOptions) => Player };
    onYouTubeIframeAPIReady?: () => void;
  }
}

const ENDED = 0;
let loading: Promise<void> | undefined;

/** The video service's own script, loaded with the first video; a failed load can be tried again. */
function loadPlayers(): Promise<void> {
  loading ??= new Promise<void>((resolve, reject) => {
    const script = document.createElement("script");
    script.src = "https://www.youtube.com/iframe_api";
    script.onerror = reject;
    window.onYouTubeIframeAPIReady = resolve;
    document.head.append(script);
  }).catch((reason) => {
    loading = undefined;
    throw reason;
  });
  return loading;
}

/** Puts a player into the element and gives the function that removes it. */
export function playVideo(holder: HTMLElement, videoId: string, onEnd: () => void, onError: () => void) {
  let player: Player | undefined;
  let isGone = false;
  loadPlayers().then(() => {
    if (isGone) return;
    // The player replaces the element that it is given.
    const place = holder.appendChild(document.createElement("div"));
    player = new window.YT!.Player!(place, {
      videoId,
      width: "100%",
      height: "100%",
      playerVars: { iv_load_policy: 3, rel: 0, playsinline: 1 },
      events: { onStateChange: ({ data }) => data === ENDED && onEnd() },
    });
  }, onError);
  return () => {
    isGone = true;
    player?.destroy();
    holder.replaceChildren();
  };
}
