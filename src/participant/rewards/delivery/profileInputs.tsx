/*
 * Shows the delivery address or the bank account from the logged user's profile as disabled
 * fields. The two exported components pick the values out of UserStore and hand them to
 * ProfileData, which announces an empty destination and then chooses between a loading sign, a
 * message about missing data, and the fields.
 */
import { PageLoading, UserStore } from "@trevon/core";
import { Field } from "draft";
import { observer } from "mobx-react-lite";
import { cepText } from "shared/format/cepText";
import { accountTypeNames } from "stores";
import { type DeliveryProps, useDestination } from "./delivery";
import { MissingData } from "./MissingData";

export const AddressDeliveryInput = observer(function AddressDeliveryInput(props: DeliveryProps) {
  const home = UserStore.logged?.contactData;
  return (
    <ProfileData
      {...props}
      busy={UserStore.loggedInstance?.contactData.busy()}
      missing="Você ainda não preencheu seus dados para endereço de entrega."
      page="/my-account/my-address"
      fields={{
        CEP: cepText(home?.postalCode),
        Logradouro: home?.address,
        Número: home?.addressNumber,
        Complemento: home?.addressDetail,
        Bairro: home?.district,
        Cidade: home?.city?.name,
        Estado: home?.city?.state?.initials,
      }}
    />
  );
});

/**
 * An account type without a name in accountTypeNames appears by its raw value.
 */
export const BankAccountDeliveryInput = observer(function BankAccountDeliveryInput(props: DeliveryProps) {
  const detail = UserStore.logged?.userDetail;
  return (
    <ProfileData
      {...props}
      busy={UserStore.loggedInstance?.userDetail.busy()}
      missing="Você ainda não preencheu seus dados bancários."
      page="/my-account/my-bank-account"
      fields={{
        Banco: detail?.bank?.name,
        Agência: detail?.agency,
        "Dígito da agência": detail?.agencyDigit,
        Conta: detail?.account,
        "Dígito da conta": detail?.accountDigit,
        "Tipo de conta": detail?.accountType && (accountTypeNames[detail.accountType] ?? detail.accountType),
      }}
    />
  );
});

interface Props extends DeliveryProps {
  /**
   * The key is both the label and the React key, so two fields of one record cannot share a label.
   * A null, undefined or empty value is drawn as "-".
   */
  fields: Record<string, string | null | undefined>;
  busy?: boolean;
  /** Said while there are no such data, with the page where they are filled in. */
  missing: string;
  page: string;
}

/** Data that the backend takes from the profile by itself: they are shown to be checked, not sent. */
function ProfileData({ fields, busy, missing, page, ...delivery }: Props) {
  // Stands above the early returns because React needs the same hooks in the same order on each
  // render.
  useDestination(delivery, {});
  // Comes before the check for missing data, so the participant is not told to fill in a profile
  // that is still loading.
  if (busy) return <PageLoading />;
  // The caller's showSave decides this, not the fields: with showSave true, a record of blanks is
  // drawn as a column of dashes.
  if (!delivery.showSave) return <MissingData message={missing} page={page} />;
  return Object.entries(fields).map(([label, value]) => (
    <Field key={label} enabled={false} label={label} disabledLabel={value || "-"} />
  ));
}
