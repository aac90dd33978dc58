import { PrintJson } from "components";

/** The notice that tells what a processing did. */
export const processResult = (resume?: object | null) => ({
  title: "Resultado do processamento",
  message: <PrintJson json={resume} />,
});
