/*
 * Changes the password from three texts kept in one state object. Each keystroke compares the two
 * new entries, and a submit compares them again before calling the users store. Its failures are
 * sorted by code: a wrong current password and unknown codes are thrown on with a wording of their
 * own, while broken password rules are listed below the form.
 */
import { Alert } from "@mui/material";
import { detailsOf, PasswordRule, type TypedText } from "@trevon/core";
import { Field } from "draft";
import { useState } from "react";
import { reworded } from "shared/reworded";
import { usersStore } from "stores";
import { AccountForm } from "../frame/AccountForm";
import { useSaving } from "../frame/useSaving";

/**
 * The keys double as the names that field accepts, and the whole object is handed to
 * changePassword, so renaming one changes what is sent.
 */
const EMPTY = { oldPassword: "", newPassword: "", passwordConfirm: "" };

export function ChangePasswordScreen() {
  const [passwords, setPasswords] = useState(EMPTY);
  const [labelError, setLabelError] = useState("");
  const [passwordRules, setPasswordRules] = useState<string[] | null>(null);
  const { save, ...saving } = useSaving({
    success: "Sua senha foi alterada com sucesso.",
    onClose: () => {},
  });

  // Takes the typed values as an argument, since the state still holds those from before the
  // keystroke.
  const resolvePasswordCheck = ({ newPassword, passwordConfirm }: typeof EMPTY) => {
    // Stays quiet while typing has hardly begun: "abcde" against "abc" gives no message, "abcdef"
    // against "abc" does, and an empty confirmation never does.
    const differs = newPassword !== passwordConfirm && newPassword.length > 5 && passwordConfirm !== "";
    setLabelError(differs ? "Suas senhas não são identicas" : "");
    // Rules listed after an earlier attempt go away with the next keystroke, unless the two
    // entries now differ.
    if (!differs) setPasswordRules(null);
  };
  const field = (name: keyof typeof EMPTY) => ({
    name,
    type: "password",
    required: true,
    value: passwords[name],
    onChange: ({ target }: TypedText) => {
      const typed = { ...passwords, [name]: target.value };
      setPasswords(typed);
      resolvePasswordCheck(typed);
    },
  });

  // Either throws, which hands the failure to save, or returns false once the rules are on the
  // page. Success resolves to true, so the result tells a change from a refusal.
  const handleFailure = (failure: unknown) => {
    const { code, detail } = detailsOf(failure);
    if (code === "INVALID_PASSWORD") throw reworded(failure, "Senha atual incorreta. Tente novamente.");
    if (code !== "PASSWORD_RULE") {
      throw reworded(failure, "Não foi possível alterar a senha. Tente novamente mais tarde");
    }
    // Without the rules, the message alone tells.
    if (!detail?.length) throw failure;
    setPasswordRules(detail);
    return false;
  };
  // Stricter than the check while typing: "abc" against "abd" passes there without a word and is
  // stopped here. Both early returns come before save, so nothing is sent.
  const handleSubmit = () => {
    if (!passwords.newPassword) return setLabelError("Você precisa preencher uma nova senha");
    if (passwords.passwordConfirm !== passwords.newPassword)
      return setLabelError("Você precisa repetir sua senha");
    setLabelError("");
    save(() => usersStore.changePassword(passwords).then(() => true, handleFailure));
  };
  return (
    <AccountForm
      {...saving}
      title="Alterar senha"
      onSubmit={handleSubmit}
      after={
        passwordRules && (
          <Alert severity="error">
            <PasswordRule rules={passwordRules} />
          </Alert>
        )
      }
    >
      <Field {...field("oldPassword")} label="Senha Atual" autoComplete="current-password" />
      <Field {...field("newPassword")} label="Nova Senha" autoComplete="new-password" />
      <Field
        {...field("passwordConfirm")}
        label="Confirmação de Senha"
        autoComplete="new-password"
        errorText={labelError}
      />
    </AccountForm>
  );
}
