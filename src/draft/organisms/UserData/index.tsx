/*
 * Fills the profile dialog with the data of the logged user; without a login the four texts are
 * undefined.
 */
import { UserStore } from "@trevon/core";
import ProfileDialog, { type Opener } from "../ProfileDialog";

export default function UserData({ ref }: Opener) {
  const { email, mobile, cpf, name } = UserStore.logged ?? {};
  // Labels and texts belong together by their keys.
  return (
    <ProfileDialog
      ref={ref}
      title="Meus Dados"
      labels={{ mail: "Email", phoneNumber: "Telefone", cpf: "CPF", name: "Nome" }}
      initialTexts={{ mail: email, phoneNumber: mobile, cpf, name }}
    />
  );
}
