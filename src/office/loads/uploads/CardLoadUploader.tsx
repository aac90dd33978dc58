import type { Collection } from "@trevon/core";
import { SheetBox } from "./SheetBox";

/** Hands each stored sheet to the operation "load" of any resource. */
export const CardLoadUploader = ({ store }: { store: Pick<Collection, "rpc"> }) => (
  <SheetBox
    folder="cardLoadPictures/"
    onStored={(answer) => store.rpc("load", { ...answer, loadStatus: "UPLOAD" })}
  />
);
