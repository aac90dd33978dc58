/*
 * Edits the bank account in the user's details. The stored texts seed the fields, and the list of
 * banks is loaded if the store has none yet. A submit checks the two required choices, has the
 * bank store validate the account together with its holder, saves the fields and then reads the
 * user again; a refusal on the way keeps the later steps from running. Someone without a CPF meets
 * a dialog that leads to the page where it can be entered.
 */
import { CnpjFormatter, CpfFormatter, RealmStore, UserStore, useLoad, useRouter } from "@trevon/core";
import { AlertDialog, Field, Loaded } from "draft";
import { observer } from "mobx-react-lite";
import { banksStore } from "stores";
import { AccountForm } from "../frame/AccountForm";
import { SelectField } from "../frame/SelectField";
import { detailTexts, useFields } from "../frame/useFields";
import { refuse, reloadUser, saveDetail, useSaving } from "../frame/useSaving";
import { accountModalities, accountTypes } from "./options";

/**
 * The const assertion keeps inputMode as the literal "numeric", which the input's type asks for; a
 * plain object would widen it to string.
 */
const number = { htmlInput: { maxLength: 11, inputMode: "numeric", "aria-required": true } } as const;
/** A check digit may be a letter. */
const digit = { htmlInput: { maxLength: 1, autoCapitalize: "characters" } };

export const BankAccountScreen = observer(function BankAccountScreen() {
  const router = useRouter();
  // Returning undefined means there is nothing to load, so banks fetched by an earlier screen are
  // used again. The empty list of dependencies keeps this to one question per mount.
  const banks = useLoad(() => (banksStore.isEmpty ? banksStore.all() : undefined), []);
  const stored = detailTexts(
    "bankId",
    "agency",
    "agencyDigit",
    "account",
    "accountDigit",
    "accountType",
    "accountModality",
  );
  // The fallback counts even when the choice is not shown: the modality is offered only under a
  // realm flag together with a blocked store change, and for everybody else this value goes into
  // the validation and the save. An empty stored text becomes "CPF" too.
  const { values, isChanged, field } = useFields({
    ...stored,
    accountModality: stored.accountModality || "CPF",
  });
  const { save, ...saving } = useSaving({ success: "Sua conta foi alterada com sucesso." });

  const { name, cpf, seller } = UserStore.logged ?? {};
  // Under "CNPJ" the holder is the seller's store, otherwise the person. A seller without a store
  // leaves this undefined, and the name and number below then fall back to those of the person.
  const store = values.accountModality === "CNPJ" ? seller?.store : null;
  // The order matters: the validation comes before the write, so a refused account is not saved,
  // and the reload comes after it, so that it reads the new state.
  const handleSubmit = async () => {
    // The button asks only whether something has changed, so a missing choice has to be caught
    // here. Like the other refusals below, this one must throw, as no return follows it.
    if (!values.bankId) refuse("Selecione um banco");
    if (!values.accountType) refuse("Selecione um tipo de conta");
    // The key cpf carries whichever number belongs to the holder: the CNPJ when there is a store,
    // the CPF otherwise. With neither, the empty text is sent, because String would turn undefined
    // into the word "undefined".
    const holder = { name: store?.name ?? name ?? "", cpf: String(store?.cnpj ?? cpf ?? "") };
    if (!(await banksStore.validate({ ...holder, ...values }))) {
      refuse("ocorreu um erro ao atualizar a conta. Por favor, tente novamente mais tarde");
    }
    // All fields: if another device has changed the account meanwhile, the edited ones alone would mix the two.
    await saveDetail({ ...values, bankId: Number(values.bankId) });
    // Other screens read the name of the bank, which comes only with the whole user.
    await reloadUser();
  };

  return (
    <Loaded load={banks}>
      <AccountForm
        {...saving}
        title="Minha conta bancária"
        notice="Atenção: O CPF do titular da conta bancária deve ser o mesmo da sua conta neste APP."
        disabled={!isChanged}
        // One write with the save: the check alone only reads, and who has left the page is told of failed writes only.
        onSubmit={() => save(() => banksStore.asOneWrite("validate", handleSubmit))}
      >
        {!!(RealmStore.customFlags.checkBankAccountModality && seller?.blockStoreChange) && (
          <>
            <SelectField
              {...field("accountModality")}
              label="Tipo de conta bancária*"
              options={accountModalities}
            />
            <Field
              enabled={false}
              label={store?.name ?? name}
              disabledLabel={store ? CnpjFormatter(store.cnpj) : CpfFormatter(cpf)}
            />
          </>
        )}
        <SelectField
          {...field("bankId")}
          label="Banco*"
          options={banksStore.map((bank) => [String(bank.id), bank.g("name")])}
        />
        <Field
          {...field("agency")}
          label="Agência*"
          placeholder="Informe o número da sua agência"
          slotProps={number}
        />
        <Field
          {...field("agencyDigit")}
          label="Dígito da agência"
          placeholder="Informe o dígito da sua agência"
          slotProps={digit}
        />
        <Field
          {...field("account")}
          label="Número da conta*"
          placeholder="Informe o número da sua conta"
          slotProps={number}
        />
        <Field
          {...field("accountDigit")}
          label="Dígito da conta*"
          placeholder="Informe o dígito da sua conta"
          slotProps={digit}
        />
        <SelectField {...field("accountType")} label="Tipo de conta*" options={accountTypes} />
      </AccountForm>
      <AlertDialog
        open={!cpf}
        title="Atenção!"
        message="CPF não cadastrado"
        okButtonMessage="Cadastrar CPF"
        // The dialog covers the arrow of the bar: a way back that led here would have no end.
        onConfirm={() => router.replace("/my-account/my-data")}
      />
    </Loaded>
  );
});
