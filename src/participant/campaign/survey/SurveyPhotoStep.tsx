/*
 * Offers two ways to answer: a photo, or the statement that the product is not on display. The
 * photo button reports through `handleUploading` while a file is on its way and through
 * `onPictureSet` once it has a filename, whereas the statement goes to
 * `handleProductConfirmation`. An admin login can look at the step, but both ways of answering are
 * disabled for it.
 */
import PhotoCamera from "@mui/icons-material/PhotoCamera";
import { Button, Stack, Typography } from "@mui/material";
import { ResourceLoader, UserStore } from "@trevon/core";
import { FooterBar, PhotoButton } from "draft";
import { observer } from "mobx-react-lite";
import type { ProductSurvey } from "./ProductSurvey";

/** Whether the store shows the product: either a photo of it, or the word of the participant. */
export const SurveyPhotoStep = observer(function SurveyPhotoStep({ survey }: { survey: ProductSurvey }) {
  // Missing until there is a photo, and then "Próximo" stays disabled. A picture alone is not
  // enough either: `photoPending` must be false as well, so nobody moves on while the photo is
  // unfinished.
  const { picture } = survey.inputDetail;
  return (
    <>
      <Stack spacing={2} sx={{ p: 2, pt: 0, textAlign: "center" }}>
        <Typography component="h1" variant="subtitle1">
          Achou o produto? Capture uma foto através do botão abaixo.
        </Typography>
        <PhotoButton
          icon={<PhotoCamera />}
          label="Foto do produto"
          showPreview
          forceCapture
          fullWidth
          variant="outlined"
          value={picture && ResourceLoader.load(picture)}
          disabled={UserStore.adminLogin}
          onUploading={survey.handleUploading}
          onFinish={({ filename }) => survey.onPictureSet(filename)}
        />
        <Typography component="h2" variant="subtitle1" sx={{ pt: 2 }}>
          Se a loja NÃO possui o produto em exposição, informe clicando no botão abaixo.
        </Typography>
        <Button
          fullWidth
          variant="contained"
          color="primary"
          disabled={UserStore.adminLogin}
          onClick={survey.handleProductConfirmation}
        >
          Produto não está em exposição
        </Button>
        <Typography variant="body2" color="textSecondary">
          Atenção! Esta ação não poderá ser alterada.
        </Typography>
      </Stack>
      <FooterBar
        secondaryButton
        secondaryLabel="Voltar"
        onSecondaryClick={survey.handleBack}
        label="Próximo"
        disabled={!picture || survey.photoPending}
        onClick={survey.handlePicture}
      />
    </>
  );
});
