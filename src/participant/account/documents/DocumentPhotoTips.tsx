/*
 * Shows fixed advice on photographing the document, as a numbered list. It has no state and no
 * buttons: the wizard puts it between the personal data and the selfie, and its footer moves on.
 */
import { AccountPage, Card } from "../frame/AccountPage";

export const DocumentPhotoTips = () => (
  <AccountPage
    title="Instruções para as fotos"
    intro="Para que não tenha problemas com as fotos, deve-se atentar aos seguintes pontos:"
  >
    <Card component="ol" sx={{ m: 0, p: 2, pl: 5, "& li + li": { mt: 2 } }}>
      <li>Procure uma boa iluminação, com um bom foco e contraste com o fundo.</li>
      <li>O documento deve ocupar a maior área possível na imagem.</li>
      <li>Não tire foto com o plástico de proteção.</li>
      <li>Evite dobrar ou deixar curvado. Deve estar o mais plano possível</li>
      <li>A imagem não pode estar com pouca iluminação e nem com muita, gerando reflexos.</li>
    </Card>
  </AccountPage>
);
