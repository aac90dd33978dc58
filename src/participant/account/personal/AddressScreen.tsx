/*
 * Edits a postal address that is mostly filled in by a lookup of its CEP. The fields show the
 * stored contact data with the edits laid over them; an answer of the lookup goes into the edits
 * and also into `found`, which decides what may be typed by hand. On submit the merged address is
 * checked, sent, put into the user's record and then read again from the backend.
 */
import { detailsOf, type TypedText, UserStore } from "@trevon/core";
import { AutoCompleteMobile, Field, useAction } from "draft";
import { toJS } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { cepText } from "shared/format/cepText";
import { digitsOf } from "shared/format/digitsOf";
import { MaskCep } from "shared/format/masks";
import { usePostalCodeLookup } from "shared/hooks/usePostalCodeLookup";
import { type ContactData, districtsStore, usersStore } from "stores";
import { AccountForm, type StepProps } from "../frame/AccountForm";
import { refuse, reloadUser, useSaving } from "../frame/useSaving";

type Address = Partial<ContactData>;

const defaultLabel = "Busca automática";

export const AddressScreen = observer(function AddressScreen(step: StepProps) {
  // What is typed lies over what is stored, which a save of an earlier visit may still change.
  const [edits, setEdits] = useState<Address>({});
  // An edit of null still wins over the stored text: a stored street with `{ address: null }` laid
  // over it shows as empty. `toJS` turns the observable record into a plain object first.
  const data: Address = { ...toJS(UserStore.logged?.contactData), ...edits };
  /** What the lookup answered for the CEP that is shown; only what it lacks can be typed. */
  const [found, setFound] = useState<Address | null>(null);
  const [isSearching, setIsSearching] = useState(false);
  // `step` carries `handleChangeStep` into the saving, where it replaces the success message when
  // the page is part of the walk through missing data.
  const { save, busy, dialogs } = useSaving({ ...step, success: "Endereço alterado com sucesso." });
  const alerts = useAction();
  // Merges into the latest edits rather than those of the render that made the callback, since a
  // lookup may answer after further typing.
  const set = (fields: Address) => setEdits((before) => ({ ...before, ...fields }));

  const lookup = usePostalCodeLookup({
    onFound: (answer) => {
      // Keeps the bare answer, apart from the edits. If it has a street but no district, the
      // street stays locked and the district opens.
      setFound(answer);
      // One that names no city must not leave that of another CEP.
      set({ cityId: null, city: null, ...answer });
    },
    onFailure: (failure) => {
      const { statusCode, message } = detailsOf(failure);
      // A status such as 404 is blamed on the CEP; 500 and above, or a failure without a status,
      // shows its own message.
      alerts.tell({ title: "Atenção!", message: statusCode && statusCode < 500 ? "CEP inválido" : message });
    },
  });
  const handleCep = ({ target }: TypedText) => {
    lookup.handleCep(target.value);
    setFound(null);
    // Null rather than a removed key, which would let the stored street and district show through
    // again. With `found` cleared too, both stay locked and empty until an answer comes, and
    // `handleSubmit` refuses an address without a district.
    set({ postalCode: target.value, address: null, district: null });
  };
  // The CEP field spreads this first and then puts `handleCep` in place of the plain `onChange`.
  const field = (name: "postalCode" | "address" | "addressNumber" | "addressDetail") => ({
    name,
    value: data[name] ?? "",
    onChange: ({ target }: TypedText) => set({ [name]: target.value }),
  });
  const lookedUp = (text?: string | null) => ({
    disabledLabel: lookup.busy ? "Buscando..." : text || defaultLabel,
  });

  // The district input is keyed by the CEP, so a changed CEP mounts a fresh one without the text
  // typed for the former.
  return (
    <>
      <AccountForm
        {...step}
        title="Seu endereço"
        notice="Atençao: O endereço informado será utilizado para entrega de produtos físicos."
        busy={busy || usersStore.isWriting("contact-data")}
        disabled={lookup.busy || isSearching}
        dialogs={dialogs}
        onSubmit={() => save(() => handleSubmit(data))}
      >
        <Field
          {...field("postalCode")}
          label="CEP *"
          placeholder="Informe seu CEP"
          autoComplete="postal-code"
          mask={MaskCep}
          onChange={handleCep}
        />
        <Field
          {...field("address")}
          {...lookedUp(data.address)}
          label="Endereço"
          placeholder="Nome do logradouro"
          autoComplete="address-line1"
          enabled={found !== null && !found.address}
        />
        <Field
          {...field("addressNumber")}
          label="Número *"
          slotProps={{ htmlInput: { inputMode: "numeric" } }}
        />
        <Field
          {...field("addressDetail")}
          label="Complemento"
          placeholder="Apto, casa..."
          autoComplete="address-line2"
          slotProps={{ htmlInput: { maxLength: 20 } }}
        />
        <AutoCompleteMobile
          key={data.postalCode}
          {...lookedUp(data.district)}
          label="Bairro"
          placeholder="Informe seu bairro"
          enabled={found !== null && !found.district}
          enableInputAsOption
          store={districtsStore}
          searchField="district"
          filter={{ cityId: data.cityId }}
          onSearching={setIsSearching}
          onSelectItem={(found) => set({ district: found?.district })}
        />
        <Field {...lookedUp(data.city?.name)} label="Cidade" enabled={false} />
        <Field {...lookedUp(data.city?.state?.initials)} label="Estado" enabled={false} />
      </AccountForm>
      {alerts.dialogs}
    </>
  );
});

/**
 * Runs as the `send` of `save`. Each `refuse` throws, so the first rule that is broken ends the
 * submit before anything is sent.
 */
async function handleSubmit(data: Address) {
  const cep = digitsOf(data.postalCode);
  // Empty only when nothing is stored and nothing was typed.
  if (Object.keys(data).length === 0) refuse("Dados obrigatórios não foram informados");
  if (cep.length !== 8) refuse("O campo CEP é obrigatório e deve conter 8 dígitos");
  if (!data.district) refuse("O campo bairro é obrigatório");
  if (!data.addressNumber) refuse("O campo número é obrigatório");
  // The CEP is formatted anew from its digits, so the form in which it was typed or stored does
  // not matter.
  const address = { ...data, postalCode: cepText(cep) };
  await usersStore.contactData(address);
  // Comes after the request, so that a failed save leaves the record as it was, and before the
  // reload, whose failure is swallowed: the new address shows even if it cannot be read again.
  UserStore.loggedInstance?.set({ contactData: address as ContactData });
  await reloadUser();
}
