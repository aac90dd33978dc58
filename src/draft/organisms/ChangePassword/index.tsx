/*
 * Changes the password of the logged user in a dialog. ProfileDialog hands the typed texts to
 * handleSubmit, which checks them and only then sends them through UserStore. Success calls
 * finish, and a failure becomes a message under one field by way of blame.
 */
import { Failure, isRefusal, UserStore } from "@trevon/core";
import { useState } from "react";
import { useRequest } from "shared/hooks/useRequest";
import ProfileDialog, { type Opener } from "../ProfileDialog";

/**
 * The keys tie the parts together: labels, typed texts and errors all use them.
 */
const labels = {
  oldPassword: "Digite sua atual",
  newPassword: "Digite uma nova senha",
  newPasswordConfirm: "Confirme a nova senha",
};

type Fields<Text> = Partial<Record<keyof typeof labels, Text>>;

export default function ChangePassword({ ref }: Opener) {
  const { busy, send } = useRequest();
  const [errors, setErrors] = useState<Fields<string>>({});

  const handleSubmit = (texts: Fields<string | null>, finish: () => void) => {
    const { oldPassword, newPassword, newPasswordConfirm } = texts;
    // Two empty fields count as equal, so an empty form complains about the current and the new
    // password but not about the confirmation.
    const isRepeated = (newPassword ?? "") === (newPasswordConfirm ?? "");
    if (!oldPassword || !newPassword || !isRepeated) {
      return setErrors({
        ...errors,
        ...(!oldPassword && { oldPassword: "Você precisa digitar sua senha atual" }),
        ...(!newPassword && { newPassword: "Você não escolheu uma nova senha" }),
        ...(!isRepeated && { newPasswordConfirm: "Essa senha não está igual a anterior" }),
      });
    }
    setErrors({});
    // Both handlers go to the same then, so an error thrown by finish is not blamed on a password.
    send(() =>
      UserStore.changePassword(oldPassword, newPassword).then(finish, (failure) => setErrors(blame(failure))),
    );
  };
  return (
    <ProfileDialog
      ref={ref}
      title="Alterar Senha"
      type="password"
      labels={labels}
      errors={errors}
      busy={busy}
      onSubmit={handleSubmit}
    />
  );
}

function blame(failure: unknown): Fields<string> {
  // The rule code is tested before the refusal, so it marks the new password whatever isRefusal
  // would say.
  if (!(failure instanceof Failure) || failure.error.code === "PASSWORD_RULE") {
    return { newPassword: "A precisa ter 8 digitos" };
  }
  return { oldPassword: isRefusal(failure) ? "A senha atual está incorreta" : failure.error.message };
}
