/*
 * Starts a migration by finding the seller responsible for it by CPF. The typed CPF goes to
 * beginFor, which either puts the seller's data into activationsStore for the later steps or
 * throws the message to be shown.
 */
import { TextField } from "draft";
import { MaskCPF } from "shared/format/masks";
import { useTexts } from "shared/migration/steps";
import { activationsStore, usersStore } from "stores";
import { OfficeStep } from "./OfficeStep";

export function OfficeMigrationSellerStep() {
  const { texts, field } = useTexts({ cpf: "" });
  return (
    <OfficeStep
      title="Vendedor responsável"
      subtitle="Para iniciar o processo de migração informe o CPF do vendedor responsável."
      label="Iniciar Migração"
      alertTitle="Atenção"
      incomplete="Preencha corretamente o campo CPF."
      isReached
      isReady={texts.cpf.length === 14}
      onlyReads
      send={() => beginFor(texts.cpf)}
      next="/migration/products"
    >
      <TextField {...field("cpf")} label="CPF do vendedor" mask={MaskCPF} autoFocus sx={{ maxWidth: 400 }} />
    </OfficeStep>
  );
}

/**
 * The checks run from user to seller to store, and begin comes last, so a refused CPF leaves
 * activationsStore untouched. A CNPJ that came as a number has lost its leading zeros: 191 becomes
 * "00000000000191".
 */
async function beginFor(cpf: string) {
  const user = await usersStore.findSeller(cpf);
  if (!user?.cpf) throw new Error("O CPF informado não foi identificado");
  if (!user.seller) throw new Error("O usuário informado não possui perfil de vendedor");
  const { store } = user.seller;
  if (!store?.ddd) throw new Error("O usuário informado não está alocado em um PDV válido");
  activationsStore.begin({
    sellerCpf: user.cpf,
    sellerDdd: store.ddd,
    cnpj: String(store.cnpj ?? "").padStart(14, "0"),
  });
}
