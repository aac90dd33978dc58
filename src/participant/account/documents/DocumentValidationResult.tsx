/*
 * Shows how the validation ended: success, failure, or an update whose outcome is unknown. It only
 * reads the wizard, and being an observer it redraws when the wizard's fields change.
 */
import CheckCircle from "@mui/icons-material/CheckCircleOutlined";
import ErrorOutline from "@mui/icons-material/ErrorOutlineOutlined";
import { Button, Typography } from "@mui/material";
import { observer } from "mobx-react-lite";
import { AccountPage, Card } from "../frame/AccountPage";
import type { DocumentValidation } from "./DocumentValidation";

interface Props {
  wizard: DocumentValidation;
  goToContact: () => void;
}

export const DocumentValidationResult = observer(function DocumentValidationResult({
  wizard,
  goToContact,
}: Props) {
  // Success is tested first, then isUnknown. In the unknown case the error message takes the place
  // of the general text, and the code and the contact button are left out, since the update may
  // have arrived. After a request that failed, cod is null and errorMessage tells the reason;
  // after a refusal by the backend it is the other way round.
  const { validated, isUnknown, cod, errorMessage } = wizard;
  const Icon = validated ? CheckCircle : ErrorOutline;
  return (
    <AccountPage>
      <Card sx={{ p: 3, display: "grid", justifyItems: "center", gap: 2, textAlign: "center" }}>
        <Icon color={validated ? "success" : "error"} sx={{ fontSize: 80 }} />
        <Typography variant={validated ? "h6" : "subtitle1"} component="h2">
          {validated
            ? "Documentos validados com sucesso!"
            : isUnknown
              ? errorMessage
              : "Não foi possível concluir a validação dos documentos inseridos. Por favor, verifique os mesmos e tente novamente."}
        </Typography>
        {!validated && !isUnknown && (
          <>
            {errorMessage && <Typography color="error">{errorMessage}</Typography>}
            <Typography variant="body2" color="textSecondary">
              Se o problema persistir, abra um ticket seguindo os passos no botão abaixo.
              <br />
              Código: {cod}
            </Typography>
            <Button variant="outlined" onClick={goToContact}>
              Fale conosco
            </Button>
          </>
        )}
      </Card>
    </AccountPage>
  );
});
