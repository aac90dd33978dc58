import { Slide, type SlideProps } from "@mui/material";

/** Lets a full-screen window enter from the bottom edge and leave the same way. */
const SlideUpTransition = (props: SlideProps) => <Slide direction="up" {...props} />;

export default SlideUpTransition;
