/*
 * Edits the e-mail, phone and CPF, with questions asked in dialogs before anything is sent. The
 * form's button only opens a dialog: first the one for personal data if a CPF may still be given,
 * then the one for the password, whose confirmation saves and reads the user again. The page and
 * both dialogs share one set of fields, so their answers go out in a single update.
 */
import { DialogContentText } from "@mui/material";
import { RealmStore, UserStore } from "@trevon/core";
import { PasswordField } from "components";
import { Field, Input, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { digitsOf } from "shared/format/digitsOf";
import { MaskDate } from "shared/format/MaskDate";
import { MaskCPF, PhoneMaskInput } from "shared/format/masks";
import { EMAIL, readDate } from "shared/format/typed";
import { usersStore } from "stores";
import { AccountForm } from "../frame/AccountForm";
import { ownCpf, useFields } from "../frame/useFields";
import { refuse, reloadUser, useSaving } from "../frame/useSaving";
import { EmailConfirmation } from "./EmailConfirmation";
import { QuestionDialog } from "./QuestionDialog";

export const MyDataScreen = observer(function MyDataScreen() {
  const { name, email, mobile, cpfVerified, emailVerified } = UserStore.logged ?? {};
  const { canInputCpf } = RealmStore.customFlags;
  // Empty when the user has no CPF yet, which is what leaves the field open for typing; a number
  // that is already there locks it.
  const testCpf = ownCpf();
  // The last three have no stored counterpart to start from: they are answers given in the
  // dialogs.
  const { values, changes, field } = useFields({
    email: email ?? "",
    mobile: mobile ?? "",
    cpf: testCpf,
    password: "",
    birthDate: "",
    mothersName: "",
  });
  // One value for both dialogs, so they cannot be open together. Confirming the first moves
  // straight to "password"; null closes either.
  const [asking, setAsking] = useState<"personalData" | "password" | null>(null);
  const [cpfHelper, setCpfHelper] = useState("");
  const [errorPasswordMessage, setErrorPasswordMessage] = useState("");
  const { save, busy, dialogs } = useSaving({ success: "Seus dados foram alterados com sucesso." });
  // Separate from the save, so reading the user again after a confirmation does not announce that
  // data were changed. Its dialogs are rendered at the end of the page.
  const reloading = useAction("E-mail");

  const verifyCpfField = () => {
    // Eleven digits with two points and a hyphen make 14 characters. Only the length is looked at,
    // and a CPF left untouched or emptied passes. The same check runs on leaving the field and
    // again before the dialog opens.
    const isValid = !changes.cpf || changes.cpf.length === 14;
    setCpfHelper(isValid ? "" : "Cpf inválido");
    return isValid;
  };
  const handleSave = () => {
    // Personal data serve to validate a CPF, so they are skipped when none can be entered or the
    // present one is verified. Otherwise a CPF of the wrong length opens no dialog and leaves its
    // message under the field.
    if (!canInputCpf || cpfVerified) setAsking("password");
    else if (verifyCpfField()) setAsking("personalData");
  };
  const handleClose = () => {
    setAsking(null);
    // Whoever holds the phone next must not save with it.
    field("password").onChange({ target: { value: "" } });
  };
  const handleSubmit = () => {
    // Returning before handleClose keeps the dialog open with the message in it. Two characters
    // are turned away, three go on to the server.
    if (values.password.length < 3) return setErrorPasswordMessage("Digite sua senha corretamente.");
    // Closing also empties the password field, yet the update below still needs the password. It
    // takes it from the values of this render, so the emptying must not alter that object.
    handleClose();
    save(async () => {
      // An unverified CPF lets an otherwise unchanged form through, since the personal data just
      // given may be the whole point of saving.
      if (values.email === email && values.mobile === mobile && cpfVerified) refuse("Nenhum dado alterado");
      if (!EMAIL.test(values.email)) refuse("Verifique o e-mail digitado");
      // Two digits of area code and nine of number make 11, so 10 are refused. Only an edited
      // number is measured: a shorter one stored earlier does not block a change of e-mail.
      const isCutShort = changes.mobile && digitsOf(changes.mobile).length < 11;
      if (!values.mobile || isCutShort) refuse("Verifique o número de telefone digitado");
      // Both numbers go along: values.cpf as it stands in the field, testCpf as the user had it
      // before.
      await usersStore.updateData({ ...values, testCpf });
      await reloadUser();
    });
  };
  // An empty date is accepted, so the question may be left unanswered. A half-typed "12/03"
  // already disables Ok, but the error text waits for all 10 characters of dd/mm/aaaa.
  const hasWrongDate = values.birthDate !== "" && !readDate(values.birthDate);

  return (
    <>
      <AccountForm title="Dados de contato" busy={busy} dialogs={dialogs} onSubmit={handleSave}>
        <Field
          {...field("email")}
          required
          type="email"
          label="E-mail"
          placeholder="Digite o E-mail"
          autoComplete="email"
          // Without an address there is none to confirm first.
          disabled={!!email && RealmStore.confirmationMethod === "EMAIL" && !UserStore.dataConfirmed}
        />
        {email && !emailVerified && values.email === email && (
          <EmailConfirmation onReload={() => reloading.run({ send: UserStore.current })} />
        )}
        <Field
          {...field("mobile")}
          required
          label="Telefone"
          placeholder="Digite o Telefone"
          autoComplete="tel-national"
          mask={PhoneMaskInput}
          helperText="Atenção! Se você alterar seu telefone, será necessária uma nova confirmação por SMS."
        />
        <Field
          {...field("cpf")}
          label="CPF"
          placeholder="xxx.xxx.xxx-xx"
          mask={MaskCPF}
          disabled={!canInputCpf || testCpf !== ""}
          errorText={cpfHelper}
          helperText={
            !!canInputCpf && "Atenção: Informe corretamente o seu CPF, o mesmo não poderá ser alterado."
          }
          onBlur={verifyCpfField}
        />
        <Field label="Nome" value={name ?? ""} disabled />
      </AccountForm>
      <QuestionDialog
        open={asking === "personalData"}
        title="Informe seus dados pessoais para que o seu CPF seja validado"
        disabled={hasWrongDate}
        onConfirm={() => setAsking("password")}
        onClose={handleClose}
      >
        <Input
          {...field("birthDate")}
          label="Sua data de nascimento"
          placeholder="dd/mm/aaaa"
          autoComplete="bday"
          mask={MaskDate}
          helperText="dd/mm/aaaa"
          errorText={hasWrongDate && values.birthDate.length === 10 && "Data inválida"}
        />
        <Input {...field("mothersName")} label="Nome da sua mãe" placeholder="Primeiro nome da mãe" />
      </QuestionDialog>
      <QuestionDialog
        open={asking === "password"}
        title="Senha"
        onConfirm={handleSubmit}
        onClose={handleClose}
      >
        <DialogContentText>
          Informe a senha do aplicativo para confirmar a alteração de seus dados.
        </DialogContentText>
        <PasswordField
          {...field("password")}
          autoFocus
          // One that was too short is still there: what is typed takes its place.
          onFocus={({ target }) => target.select()}
          placeholder="*******"
          autoComplete="current-password"
          errorText={errorPasswordMessage}
        />
      </QuestionDialog>
      {reloading.dialogs}
    </>
  );
});
