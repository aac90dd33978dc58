export { MaskCPF as default } from "../../../draft/masks";
