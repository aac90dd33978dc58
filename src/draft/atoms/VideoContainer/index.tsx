import { Button } from "@mui/material";
import { type ComponentProps, useEffect, useRef, useState } from "react";
import { makeStyles } from "tss-react/mui";
import { playVideo } from "./youtube";

interface Props extends ComponentProps<"div"> {
  /** The id of a YouTube video, or the address of a video file. */
  source: string;
  /** For a file it is called at once: nobody has to watch it before going on. */
  onVideoFinished?: () => void;
}

const useStyles = makeStyles()((theme) => ({
  root: {
    position: "relative",
    width: "100%",
    aspectRatio: "16 / 9",
    overflow: "hidden",
    borderRadius: theme.shape.borderRadius,
    background: "#000",
    "& iframe, & video": { display: "block", width: "100%", height: "100%", border: 0 },
  },
  failure: {
    position: "absolute",
    inset: 0,
    display: "flex",
    flexDirection: "column",
    alignItems: "center",
    justifyContent: "center",
    padding: theme.spacing(2),
    color: theme.palette.common.white,
    textAlign: "center",
  },
}));

/** The video of a campaign or quiz. It stays the one that was given first. */
export default function VideoContainer({ source, onVideoFinished, className, ...others }: Props) {
  const { classes, cx } = useStyles();
  const [video] = useState(source);
  const isFile = video.length > 11;
  const holder = useRef<HTMLDivElement>(null);
  const [failed, setFailed] = useState(false);
  const finish = useRef(onVideoFinished);
  useEffect(() => {
    finish.current = onVideoFinished;
  });

  useEffect(() => {
    if (isFile) finish.current?.();
    else if (!failed) {
      return playVideo(
        holder.current!,
        video,
        () => finish.current?.(),
        () => setFailed(true),
      );
    }
  }, [video, isFile, failed]);

  return (
    <div {...others} className={cx(classes.root, className)}>
      {isFile ? (
        // biome-ignore lint/a11y/useMediaCaption: the files come without captions
        <video src={video} controls playsInline preload="metadata" />
      ) : (
        <div ref={holder} style={{ height: "100%" }} />
      )}
      {failed && (
        <div className={classes.failure} role="alert">
          Não foi possível carregar o vídeo. Verifique sua internet.
          <Button color="inherit" onClick={() => setFailed(false)}>
            Tentar novamente
          </Button>
        </div>
      )}
    </div>
  );
}
