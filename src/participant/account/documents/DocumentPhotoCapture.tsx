/*
 * Takes the photo of one side, or the selfie, and has the backend judge it. The round button opens
 * the hidden file input, handleFile reads the chosen picture, and PhotoPreview lets the user
 * repeat or confirm it. A confirmed picture is sent; if accepted it goes to changeImage and the
 * step ends with handleOkDoc, if refused the reasons appear below the button. An error of the
 * request itself is shown in place of those reasons.
 */
import PhotoCamera from "@mui/icons-material/PhotoCamera";
import { Fab, Typography } from "@mui/material";
import { useEffect, useRef, useState } from "react";
import { useRequest } from "shared/hooks/useRequest";
import { type DocumentPhoto, type DocumentSide, usersStore } from "stores";
import { AccountPage, Card } from "../frame/AccountPage";
import { PhotoIllustration } from "./PhotoIllustration";
import { PhotoPreview } from "./PhotoPreview";
import { type Photo, readPhoto } from "./readPhoto";

interface Props {
  imageType: DocumentSide;
  /** Both follow a picture that the backend accepted. */
  changeImage: (file: string, type: DocumentPhoto["type"]) => void;
  /**
   * Has to come after changeImage: in the wizard it is handleNext, which stops as long as this
   * step's photo is not stored.
   */
  handleOkDoc: () => void;
}

const requests = {
  selfie: "Envie uma selfie sua",
  front: "Envie a foto frontal do seu documento",
  back: "Envie a foto de trás do seu documento",
};

const TRY_AGAIN = "Por favor, tire outra foto.";
const faults: Record<string, string> = {
  blackAndWhite: "Imagem não pode ser em preto e branco.",
  imageIsBig: "Imagem muito pesada.",
  overSizedImage: "Imagem com resolução muito grande.",
  downSizedImage: "Imagem com resolução muito pequena.",
  poorImage: TRY_AGAIN,
  containsFace: "Não foi identificado um rosto na imagem.",
  imageDistanceOk: "Tire uma foto em que o documento ocupe uma área maior.",
};

export function DocumentPhotoCapture({ imageType, changeImage, handleOkDoc }: Props) {
  const input = useRef<HTMLInputElement>(null);
  const [chosen, setChosen] = useState<(Photo & { address: string }) | null>(null);
  const [messages, setMessages] = useState<string[]>([]);
  const { send, errorMessage, dismiss } = useRequest();
  // Does its work on unmounting alone, so that the store keeps no quality result once this step is
  // left.
  useEffect(() => () => usersStore.assign({ documentQualityResult: null }), []);

  const handleFile = async (file: File) => {
    // The input accepts every kind of image, so the type is checked here: image/png passes,
    // image/webp does not.
    const isAllowed = /\/(jpeg|jpg|png)$/.test(file.type);
    dismiss();
    setMessages(isAllowed ? [] : ["Tipo da imagem não é permitido"]);
    if (!isAllowed) return;
    // The address keeps the file in memory until it is revoked. If reading fails, that happens in
    // the catch below; otherwise chosen takes it over and handleRepeat revokes it.
    const address = URL.createObjectURL(file);
    try {
      setChosen({ ...(await readPhoto(address)), address });
    } catch {
      URL.revokeObjectURL(address);
      setMessages([TRY_AGAIN]);
    }
  };
  const handleRepeat = () => {
    if (chosen) URL.revokeObjectURL(chosen.address);
    setChosen(null);
  };
  const handleConfirm = ({ base64 }: Photo) => {
    // Closes the preview before sending. Revoking its address does no harm, as the request uses
    // the base64 text that was read earlier.
    handleRepeat();
    send(
      () => usersStore.documentQuality(base64, imageType),
      (answer) => {
        if (answer?.validated) {
          changeImage(base64, answer.type);
          return handleOkDoc();
        }
        // A key without a text adds nothing: imageIsBig beside an unlisted key gives one message.
        // If no text is left, or no keys came, the general one is shown, so that a refusal is not
        // silent.
        const known = answer?.keys?.flatMap((key) => faults[key] ?? []);
        setMessages(known?.length ? known : [TRY_AGAIN]);
      },
    );
  };

  return (
    <AccountPage title={requests[imageType]}>
      <Card sx={{ p: 3, display: "grid", justifyItems: "center", gap: 3 }}>
        <PhotoIllustration side={imageType} />
        <Fab
          color="secondary"
          aria-label="Tirar foto"
          sx={{ width: 80, height: 80, zIndex: 0 }}
          onClick={() => input.current?.click()}
        >
          <PhotoCamera fontSize="large" />
        </Fab>
        <div role="alert">
          {(errorMessage ? [errorMessage] : messages).map((message) => (
            <Typography key={message} color="error" align="center">
              {message}
            </Typography>
          ))}
        </div>
      </Card>
      <input
        ref={input}
        hidden
        type="file"
        accept="image/*"
        capture={imageType === "selfie" ? "user" : "environment"}
        onChange={({ target }) => {
          // Cancelling the choice can leave no file, and then the messages stay as they are.
          const file = target.files?.[0];
          if (file) handleFile(file);
          // Else choosing the same picture once more would change nothing.
          target.value = "";
        }}
      />
      {chosen && (
        <PhotoPreview
          address={chosen.address}
          turned={chosen.isPortrait && imageType !== "selfie"}
          onRepeat={handleRepeat}
          onConfirm={() => handleConfirm(chosen)}
        />
      )}
    </AccountPage>
  );
}
