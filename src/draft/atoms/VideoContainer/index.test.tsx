/*
 * Checks when `onVideoFinished` fires: on mount for a file path, and for an eleven-character id at
 * player state 0 but not at state 1, with a fake player class that records its options.
 */
import { render, waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import VideoContainer from ".";

test("a file lets the user go on at once, a video of the service when it has ended", async () => {
  const onFile = vi.fn();
  render(<VideoContainer source="/videos/a.mp4" onVideoFinished={onFile} />);
  expect(onFile).toHaveBeenCalledOnce();

  const players: any[] = [];
  window.YT = {
    Player: class {
      constructor(_: HTMLElement, options: object) {
        players.push(options);
      }
      destroy() {}
    },
  };
  // The script tag never enters the page, so the test itself must call the ready callback, after
  // the render that sets it.
  vi.spyOn(document.head, "append").mockReturnValue();
  const onEnd = vi.fn();
  render(<VideoContainer source="a1B2c3D4e5F" onVideoFinished={onEnd} />);
  window.onYouTubeIframeAPIReady!();
  await waitFor(() => expect(players).toMatchObject([{ videoId: "a1B2c3D4e5F" }]));
  players[0].events.onStateChange({ data: 1 });
  expect(onEnd).not.toHaveBeenCalled();
  players[0].events.onStateChange({ data: 0 });
  expect(onEnd).toHaveBeenCalledOnce();
});
