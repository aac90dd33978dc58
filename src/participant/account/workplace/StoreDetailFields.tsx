/*
 * Lists a store as read-only rows.
 */
import { CnpjFormatter } from "@trevon/core";
import { Field } from "draft";
import type { StoreRecord } from "stores";

export function StoreDetailFields({
  detail,
}: {
  detail?: (StoreRecord & { roleDetail?: string | null }) | null;
}) {
  if (!detail) return null;
  const { roleDetail, contactData, merchant, name, cnpj } = detail;
  // Each key is both the label and the React key. The role row is left out when there is no role;
  // the others stay even without a text.
  const rows = {
    ...(roleDetail && { Cargo: roleDetail }),
    Endereço: contactData?.address,
    Rede: merchant?.alternativeName,
    Loja: name,
    CNPJ: CnpjFormatter(cnpj),
  };
  return Object.entries(rows).map(([label, text]) => (
    <Field key={label} enabled={false} label={label} disabledLabel={text} />
  ));
}
