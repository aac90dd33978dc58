export { MaskCPF as default } from "shared/format/masks";
