/*
 * Shows the profile dialog for the place of work, with fixed texts under the same three keys as
 * the labels.
 */
import ProfileDialog, { type Opener } from "../ProfileDialog";

export default function WorkingPlace({ ref }: Opener) {
  return (
    <ProfileDialog
      ref={ref}
      title="Local de Trabalho"
      labels={{ rede: "Rede", cnpj: "CNPJ", razaoSocial: "Razao Social" }}
      initialTexts={{ rede: "R&Z", cnpj: "11.222.333/0001-81", razaoSocial: "R&Z" }}
    />
  );
}
