/*
 * Lets the participant pick one of their own keys, looks up the bank account behind it and hands
 * the result to the caller, which saves it. pixData decides the step: null shows the radios, a
 * found key shows its account for a last look. One footer serves both steps, and its label, action
 * and way back change with pixData.
 */
import WarningAmber from "@mui/icons-material/WarningAmber";
import { RadioGroup, Typography } from "@mui/material";
import { CpfFormatter, detailsOf, UserStore } from "@trevon/core";
import { FooterBar, Radio, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { digitsOf } from "shared/format/digitsOf";
import { phoneText } from "shared/format/phoneText";
import { useOverrideBack } from "shared/hooks/useAppBar";
import { type PixKey, usersStore } from "stores";
import { Sheet } from "../Sheet";
import { PixKeyInfo } from "./PixKeyInfo";
import { PixNotices } from "./PixNotices";
import { NO_KEY } from "./pixKey";

interface Props {
  /** The key in use. */
  selectedValue?: string;
  fromInfoStep: boolean;
  withDrawer: boolean;
  saving: boolean;
  back: () => void;
  handleSubmit: (pixData: PixKey) => void;
}

/** Two steps: which key, and whether the account behind it is the right one. */
export const PixKeySelect = observer(function PixKeySelect({
  selectedValue: currentKey,
  fromInfoStep,
  withDrawer,
  saving,
  back,
  handleSubmit,
}: Props) {
  const { run, busy, dialogs } = useAction();
  // Empty while nothing is picked. The RadioGroup gets null instead, as the empty text would equal
  // the value of a row whose CPF or e-mail is missing.
  const [selectedValue, setSelectedValue] = useState(currentKey ?? "");
  const [pixData, setPixData] = useState<PixKey | null>(null);
  // On opening, there is a way back only where a key is in use, since only then is there a summary
  // to return to.
  const [enableSecondButton, setEnableSecondButton] = useState(Boolean(currentKey));

  // The picked radio is left alone, so it is still marked when the participant comes back from the
  // second step.
  const showStep = (found: PixKey | null) => {
    setPixData(found);
    setEnableSecondButton(found !== null);
  };
  const handleGetKeyInfo = () => run({ send: () => lookUp(selectedValue), onSuccess: showStep });
  const handleBack = pixData ? () => showStep(null) : back;
  // The back of the app and of the browser does the same as the button, and is left to itself
  // while the button is hidden.
  useOverrideBack(enableSecondButton ? handleBack : null);
  // The key in use cannot be sent on from the first step. An administrative login may look a key
  // up, but the second step does not let it save.
  return (
    <Sheet>
      {pixData ? (
        <PixKeyInfo pixData={pixData} />
      ) : (
        <>
          <div>
            <Typography component="h2" variant="h6">
              Escolha o tipo de chave
            </Typography>
            <Typography color="textSecondary">Informe o tipo de chave pix cadastrado em seu banco</Typography>
          </div>
          <RadioGroup
            aria-label="Pix"
            name="PIX_KEY"
            value={selectedValue || null}
            onChange={(_, value) => setSelectedValue(value)}
            sx={{ "& label": { minHeight: 56, mr: 0, overflowWrap: "anywhere" } }}
          >
            {ownKeys().map(({ disabled, ...key }, index) => (
              <Radio key={index} {...key} disabled={disabled || busy} divider={index > 0} />
            ))}
          </RadioGroup>
        </>
      )}
      <PixNotices withoutPix="Se você não possuir Pix ou não quiser informar, você poderá resgatar em diferentes modalidades de prêmios." />
      <FooterBar
        // Within a walk the buttons of both steps have one name, and a double tap would press both.
        key={String(pixData !== null)}
        withDrawer={withDrawer}
        label={fromInfoStep ? "Próximo" : pixData ? "Salvar" : "Continuar"}
        busy={busy || saving}
        disabled={pixData ? UserStore.adminLogin : !selectedValue || selectedValue === currentKey}
        onClick={pixData ? () => handleSubmit(pixData) : handleGetKeyInfo}
        secondaryButton={enableSecondButton}
        secondaryLabel="Voltar"
        onSecondaryClick={handleBack}
      />
      {dialogs}
    </Sheet>
  );
});

/** Only what is known to be the participant's own can be a key. */
function ownKeys() {
  const { cpf, mobile, email, emailVerified } = UserStore.logged ?? {};
  const warning = (
    <WarningAmber
      color="warning"
      titleAccess="E-mail não confirmado"
      sx={{ ml: 1, verticalAlign: "bottom" }}
    />
  );
  // A mobile of "+55 (11) 98765-4321" has its last eleven digits taken and becomes
  // "+5511987654321", with or without the country code in the profile. An e-mail can be picked
  // only once verified, and carries the warning until then. A missing CPF and a missing e-mail
  // both have the empty value, so the rows are keyed by their index.
  return [
    { value: cpf ?? "", label: `CPF - ${CpfFormatter(cpf)}`, disabled: !cpf },
    {
      value: mobile ? `+55${digitsOf(mobile).slice(-11)}` : "do_not_have",
      label: `Celular - ${mobile ? phoneText(mobile) : "Não cadastrado"}`,
      disabled: !mobile,
    },
    {
      value: email ?? "",
      label: (
        <>
          E-mail - {email || "Não cadastrado"}
          {!!email && !emailVerified && warning}
        </>
      ),
      disabled: !emailVerified,
    },
    { value: NO_KEY, label: "Não quero usar Pix", disabled: false },
  ];
}

async function lookUp(key: string): Promise<PixKey> {
  // No bank has to be asked; the answer still goes through the second step like any other key.
  if (key === NO_KEY) return { chave: NO_KEY };
  // Only a 404 gets a text of its own. Other failures end here as undefined and meet the general
  // message below.
  const answer = await usersStore.getPixKeyInfo(key).catch((failure) => {
    if (detailsOf(failure).statusCode === 404) throw new Error("Chave inexistente, selecione outra chave.");
  });
  // The backend hands on the failures of the bank's service as answers.
  if (answer?.chave && !answer.message && answer.code !== "ECONNREFUSED") return answer;
  throw new Error("Estamos com um problema no momento. Por favor, tente mais tarde");
}
