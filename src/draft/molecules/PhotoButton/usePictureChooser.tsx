import { isPhone } from "@trevon/core";
import ConfirmDialog from "draft/organisms/ConfirmDialog";
import { type RefObject, useState } from "react";

/** Opens a file input for a picture; on a phone the user first chooses between camera and gallery. */
export function usePictureChooser(input: RefObject<HTMLInputElement | null>) {
  const [asking, setAsking] = useState(false);

  const open = (camera: boolean) => {
    setAsking(false);
    if (!input.current) return;
    // The chooser reads the attribute as it opens, before anything would be drawn anew.
    if (camera) input.current.setAttribute("capture", "environment");
    else input.current.removeAttribute("capture");
    // Else choosing the same picture once more, after a failure, would change nothing.
    input.current.value = "";
    input.current.click();
  };

  return {
    choosePicture: (forceCapture = false) => {
      if (isPhone() && !forceCapture) setAsking(true);
      else open(forceCapture);
    },
    question: (
      <ConfirmDialog
        open={asking}
        message="Deseja tirar uma nova foto ou selecionar uma já existente?"
        agreeButtonMessage="Nova foto"
        disagreeButtonMessage="Existente"
        onConfirm={() => open(true)}
        onDisagree={() => open(false)}
        onClose={() => setAsking(false)}
      />
    ),
  };
}
