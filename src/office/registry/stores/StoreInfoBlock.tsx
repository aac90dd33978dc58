/*
 * Shows a store's address, network, name and CNPJ as labelled lines under a given title. Contact
 * data and merchant may be missing, in which case their lines simply get no value.
 */
import { DetailLine, DetailLines } from "components";
import { observer } from "mobx-react-lite";
import type { StoreRecord } from "stores";

export const StoreInfoBlock = observer(function StoreInfoBlock(props: {
  title: string;
  detail: StoreRecord;
}) {
  const { contactData, merchant, name, cnpj } = props.detail;
  return (
    <DetailLines title={props.title}>
      <DetailLine label="Endereço" value={contactData?.address} empty="" />
      <DetailLine label="Rede" value={merchant?.alternativeName} empty="" />
      <DetailLine label="Loja" value={name} empty="" />
      <DetailLine label="CNPJ" value={cnpj} empty="" />
    </DetailLines>
  );
});
