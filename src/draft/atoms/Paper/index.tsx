export { Paper as default } from "@mui/material";
