/*
 * Turns one level of a ManagerWalk into a form, and holds the submit back when the choice declares
 * that there is no manager to pick. Such a choice is a string and opens its dialog first; any
 * other choice except null is submitted at once. The choice itself lives in the walk, so the local
 * state only tells which of the two dialogs is open.
 */
import { Box } from "@mui/material";
import { AlertDialog, ConfirmDialog, ManagerChoices } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import type { ManagerWalk, NoManager } from "shared/workplace/ManagerWalk";
import { AccountForm } from "../frame/AccountForm";

/** Asks for the manager of the level that the walk has reached. */
export const ManagerSelectionStep = observer(function ManagerSelectionStep({ walk }: { walk: ManagerWalk }) {
  const [confirming, setConfirming] = useState<NoManager | null>(null);
  const { choice, submit } = walk;
  // RegistrationFrame renders this step only while walk.level is set; without a level the texts
  // would contain the word "undefined".
  const name = walk.level?.g("name");
  const handleClose = () => setConfirming(null);
  // The step can stay mounted when the walk goes on to the next level, and its state with it, so
  // the dialog is closed explicitly before the submit.
  const handleConfirm = () => {
    handleClose();
    submit();
  };
  return (
    <>
      <AccountForm
        title={`Selecione seu ${name}`}
        intro="Selecione uma das opções abaixo e clique em Próximo"
        label="Próximo"
        disabled={choice === null}
        onSubmit={() => (typeof choice === "string" ? setConfirming(choice) : submit())}
      >
        <Box sx={{ p: 2 }}>
          <ManagerChoices
            walk={walk}
            labels={{
              NOT_FOUND: `Meu ${name} não está aparecendo na lista`,
              NOT_HAVE: `Minha loja não possui ${name}`,
            }}
          />
        </Box>
      </AccountForm>
      <AlertDialog
        open={confirming === "NOT_FOUND"}
        title="Importante:"
        message={`Se o seu ${name} não aparece nesta lista é porque ele ainda não se cadastrou na Plinto. Avise ele!`}
        okButtonMessage="Continuar"
        onConfirm={submit}
        onClose={handleClose}
      />
      <ConfirmDialog
        open={confirming === "NOT_HAVE"}
        title="Atenção:"
        message={`Você está declarando que a sua loja não possui o cargo de ${name}. 
        Caso, a sua loja tenha esse cargo mas, ele esteja vazio, de férias ou de licença, clique em CANCELAR e escolha a opção: 
        "Meu ${name} não está aparecendo na lista."`}
        agreeButtonMessage="Continuar"
        disagreeButtonMessage="Cancelar"
        onConfirm={handleConfirm}
        onClose={handleClose}
      />
    </>
  );
});
