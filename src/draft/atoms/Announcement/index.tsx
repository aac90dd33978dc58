import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

const useStyles = makeStyles()({
  root: { position: "absolute", width: 1, height: 1, overflow: "hidden", clipPath: "inset(50%)" },
});

/** Screen readers say it as soon as it is there; nobody sees it. */
export default function Announcement({ children }: { children: ReactNode }) {
  return (
    <span role="status" className={useStyles().classes.root}>
      {children}
    </span>
  );
}
