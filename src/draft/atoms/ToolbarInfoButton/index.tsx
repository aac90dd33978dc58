import InfoOutlined from "@mui/icons-material/InfoOutlined";
import { IconButton, type IconButtonProps } from "@mui/material";

/** Explains what a screen shows; it stands in the app bar. */
const ToolbarInfoButton = (props: IconButtonProps) => (
  <IconButton color="inherit" aria-haspopup="dialog" aria-label="Legenda" {...props}>
    <InfoOutlined />
  </IconButton>
);

export default ToolbarInfoButton;
