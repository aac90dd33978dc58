/*
 * Shows an invoice picture that can be enlarged, turned and dragged. The frame scrolls, the sheet
 * inside it grows with each zoom step, and the picture is centred on the sheet and rotated there.
 * Zooming and turning are kept as two counters from which all sizes are derived, while the scroll
 * position lives in the frame element and is corrected after a zoom. A missing picture or a failed
 * load shows a text instead.
 */
import RotateRight from "@mui/icons-material/RotateRight";
import ZoomIn from "@mui/icons-material/ZoomIn";
import ZoomOut from "@mui/icons-material/ZoomOut";
import { IconButton, Typography } from "@mui/material";
import { ResourceLoader } from "@trevon/core";
import { type PointerEvent, useRef, useState } from "react";
import { flushSync } from "react-dom";
import { makeStyles } from "tss-react/mui";

/**
 * Each step multiplies the size by this factor, so five steps enlarge it about 7.6 times.
 */
const STEP = 1.5;
const MOST_STEPS = 5;

/**
 * `containerType: "size"` makes the frame the measure for the `cqw` and `cqh` units of the sheet,
 * so 100 of each fill it exactly. The sheet clips whatever the turned picture would add to the
 * scrolling area.
 */
const useStyles = makeStyles()((theme) => ({
  root: { overflow: "hidden", borderRadius: theme.shape.borderRadius },
  tools: { display: "flex", justifyContent: "center", gap: theme.spacing(1), padding: theme.spacing(0.5) },
  frame: {
    display: "grid",
    height: "max(500px, 100dvh - 150px)",
    overflow: "auto",
    containerType: "size",
    backgroundColor: theme.palette.grey[200],
    cursor: "grab",
    userSelect: "none",
  },
  sheet: { position: "relative", margin: "auto", overflow: "hidden" },
  picture: { position: "absolute", top: "50%", left: "50%", translate: "-50% -50%", objectFit: "contain" },
  missing: { display: "grid", placeItems: "center", height: 500 },
}));

/** The photo of an invoice: enlarged, turned upright, and moved by dragging or scrolling. */
export function InvoiceViewer({ picture }: { picture?: string | null }) {
  const { classes } = useStyles();
  const frame = useRef<HTMLElement>(null);
  // Runs from 0 to `MOST_STEPS`; the two zoom buttons keep it there by being disabled at the ends.
  const [steps, setSteps] = useState(0);
  // Counts quarter turns and is never wrapped, so a fourth turn gives 360 degrees and not a jump
  // back to 0.
  const [turns, setTurns] = useState(0);
  const [hasFailed, setFailed] = useState(false);

  if (!picture || hasFailed) {
    return (
      <Typography color="textSecondary" className={classes.missing}>
        {picture ? "Não foi possível carregar a imagem da nota." : "Esta solicitação não tem imagem da nota."}
      </Typography>
    );
  }

  // What is in the middle of the frame stays there.
  const zoom = (by: number) => {
    const box = frame.current;
    if (!box) return;
    // The middle of the view as a share of the whole content. In a frame 800 wide at step 0 this
    // is (0 + 400) / 800 = 0.5.
    const x = (box.scrollLeft + box.clientWidth / 2) / box.scrollWidth;
    const y = (box.scrollTop + box.clientHeight / 2) / box.scrollHeight;
    // The new size has to be in the DOM before the next line reads `scrollWidth`; an ordinary
    // state update would be rendered too late. In the example the width is then 1200, and the
    // frame scrolls to 0.5 * 1200 - 400 = 200.
    flushSync(() => setSteps(steps + by));
    box.scrollTo(x * box.scrollWidth - box.clientWidth / 2, y * box.scrollHeight - box.clientHeight / 2);
  };
  const handleDrag = ({ buttons, pointerType, movementX, movementY }: PointerEvent) => {
    // Only a mouse with just its main button held drags the sheet; touch is left to the frame's
    // own scrolling. The signs are reversed so that the picture follows the pointer.
    if (buttons === 1 && pointerType === "mouse") frame.current?.scrollBy(-movementX, -movementY);
  };

  // One step gives 150cqw by 150cqh, and no step gives 100 of each, the whole frame.
  const [width, height] = ["cqw", "cqh"].map((unit) => `${100 * STEP ** steps}${unit}`);
  // After an odd number of quarter turns the picture lies on its side. With its box's width and
  // height swapped beforehand, the rotated box covers the sheet again, and `objectFit` keeps the
  // proportions.
  const size = turns % 2 ? { width: height, height: width } : { width, height };
  return (
    <div className={classes.root}>
      <div className={classes.tools}>
        <IconButton aria-label="Reduzir" title="Reduzir" disabled={steps === 0} onClick={() => zoom(-1)}>
          <ZoomOut />
        </IconButton>
        <IconButton
          aria-label="Ampliar"
          title="Ampliar"
          disabled={steps === MOST_STEPS}
          onClick={() => zoom(1)}
        >
          <ZoomIn />
        </IconButton>
        <IconButton aria-label="Girar" title="Girar" onClick={() => setTurns(turns + 1)}>
          <RotateRight />
        </IconButton>
      </div>
      <section ref={frame} aria-label="Nota" className={classes.frame}>
        <div className={classes.sheet} style={{ width, height }} onPointerMove={handleDrag}>
          <img
            src={ResourceLoader.load(picture)}
            alt="Imagem da nota"
            draggable={false}
            className={classes.picture}
            style={{ ...size, rotate: `${turns * 90}deg` }}
            onError={() => setFailed(true)}
          />
        </div>
      </section>
    </div>
  );
}
