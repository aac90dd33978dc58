/*
 * Draws the fields for each kind of proof from the registration state that the screen passes in. A
 * field is bound by the name given to field, and under that name the check later finds its text.
 * The two invoice forms share InvoicePhoto, which writes the name of the uploaded photo into the
 * same detail and tells the screen while an upload is running. None of these components confirms a
 * sale itself; Enter goes back to the screen through handleEnter.
 */
import PhotoCamera from "@mui/icons-material/PhotoCamera";
import { Typography } from "@mui/material";
import { UserStore } from "@trevon/core";
import { Field, PhotoButton, QrButton } from "draft";
import type { KeyboardEvent, ReactNode } from "react";
import { MaskDate } from "shared/format/MaskDate";
import { CnpjMaskInput, MaskCPF, NfeKeyRowsMask, PhoneMaskInput, phoneMask } from "shared/format/masks";
import { invoiceKeyboard } from "shared/sale/proofs";
import { useKeyScanner } from "shared/sale/useKeyScanner";
import type { SaleRegistration } from "shared/sale/useSaleRegistration";
import { makeStyles } from "tss-react/mui";

/**
 * The screen spreads the same props into whichever form it has chosen, so each form has to get by
 * with these.
 */
export interface InputProps extends SaleRegistration {
  handleEnter: (event: KeyboardEvent) => void;
  /**
   * Has to be called with false when an upload ends, or the screen keeps both ways of confirming
   * shut.
   */
  setUploading: (uploading: boolean) => void;
}

const useStyles = makeStyles()((theme) => ({
  invoice: { display: "flex", flexDirection: "column", gap: theme.spacing(2), padding: theme.spacing(2) },
  // As high with the photo as without: it arrives while the seller is typing below.
  photo: { height: 88 },
  preview: { maxHeight: 72 },
}));

/**
 * Also the upper half of InviteFriendInput, so a change here shows there too.
 */
export function CpfSaleInput({ field, handleEnter }: InputProps) {
  return (
    <Field
      {...field("cpf")}
      label="CPF"
      placeholder="11 Digitos"
      mask={MaskCPF}
      onKeyDown={handleEnter}
      autoFocus
    />
  );
}

export function PhoneSaleInput({ field, handleEnter }: InputProps) {
  // Helper text, adornment and mask hang on this one value: with a DDD of 21 the field shows (21)
  // in front and asks for the number without it. With none, both hints are gone. The screen builds
  // checkPhone from the same store, and mask and check have to agree.
  const ddd = UserStore.logged?.seller?.store?.ddd;
  return (
    <Field
      {...field("phone")}
      label="Telefone"
      helperText={ddd && "Insira o telefone sem o DDD"}
      adornment={ddd && `(${ddd})`}
      mask={phoneMask(ddd)}
      onKeyDown={handleEnter}
      autoFocus
    />
  );
}

/**
 * Enter registers from the CPF field only, as the phone field has no onKeyDown. If both values are
 * wrong, the phone is reported, since checkInviteFriend looks at it first.
 */
export function InviteFriendInput(props: InputProps) {
  return (
    <>
      <CpfSaleInput {...props} />
      <Field
        {...props.field("phone")}
        label="DDD + telefone"
        placeholder="(00) 99999-9999"
        mask={PhoneMaskInput}
      />
    </>
  );
}

export function NfeKeyInput(props: InputProps) {
  const { field, busy, handleEnter, handleChangeDetail } = props;
  // A scanned key enters by the same handleChangeDetail as a typed one. handleQr can be absent,
  // and then no scan button is drawn.
  const { handleQr, scanError, clearScanError } = useKeyScanner(handleChangeDetail);
  return (
    <>
      <InvoicePhoto {...props}>
        {handleQr && <QrButton disabled={busy} onClick={handleQr} />}
        {scanError && (
          <Typography color="error" role="alert">
            {scanError}
          </Typography>
        )}
      </InvoicePhoto>
      <Field
        {...field("accessKey", { inputMode: invoiceKeyboard(UserStore.logged?.seller?.store) })}
        label="Chave de acesso"
        placeholder="44 Dígitos"
        helperText="Digite a chave de acesso de 44 dígitos da sua nota fiscal."
        mask={NfeKeyRowsMask}
        onChange={(event) => {
          // The scan error belongs to the attempt before; once the key is typed by hand it would
          // only mislead if it stayed.
          clearScanError();
          handleChangeDetail(event);
        }}
        onKeyDown={handleEnter}
        autoFocus
      />
    </>
  );
}

/**
 * The coupon number is kept under accessKey, the name that NfeKeyInput uses for the 44 digits, and
 * checkReceiptCoupon reads it from there. It has no mask, so spaces and signs reach the check and
 * are taken out there: 004 512-7 becomes 0045127.
 */
export function ReceiptCouponInput(props: InputProps) {
  const { field, handleEnter } = props;
  return (
    <>
      <InvoicePhoto {...props} />
      <Field
        {...field("invoiceDate")}
        label="Data da venda"
        placeholder="dd/mm/aaaa"
        mask={MaskDate}
        onKeyDown={handleEnter}
        autoFocus
      />
      <Field
        {...field("invoiceCnpj", { inputMode: invoiceKeyboard(UserStore.logged?.seller?.store) })}
        label="CNPJ"
        placeholder="CNPJ do cupom fiscal"
        mask={CnpjMaskInput}
        onKeyDown={handleEnter}
      />
      <Field
        {...field("accessKey", { inputMode: "tel" })}
        label="Número do cupom fiscal"
        placeholder="Número do cupom fiscal"
        onKeyDown={handleEnter}
      />
    </>
  );
}

/**
 * The children go between the heading and the photo button, which is where NfeKeyInput puts its
 * scan button and scan error.
 */
function InvoicePhoto({
  busy,
  errorOf,
  handleChangeDetail,
  setUploading,
  children,
}: InputProps & { children?: ReactNode }) {
  const { classes } = useStyles();
  // handleChangeDetail takes something shaped like a change event, so the file name is wrapped in
  // a target. Called with nothing, this empties the picture, and the checks refuse the sale until
  // another photo is there.
  const handleChangePicture = (value = "") =>
    handleChangeDetail({ target: { name: "invoicePicture", value } });
  return (
    <div className={classes.invoice}>
      <Typography component="h3" variant="subtitle2" color="secondary">
        Dados da nota
      </Typography>
      {children}
      <PhotoButton
        icon={<PhotoCamera />}
        label="Insira a foto da nota fiscal"
        showPreview
        className={classes.photo}
        imagePreviewStyle={classes.preview}
        fullWidth
        variant="outlined"
        disabled={busy || UserStore.adminLogin}
        errorText={errorOf("invoicePicture")}
        onUploading={(uploading) => {
          // The sale goes without the photo before it as soon as there is another.
          if (uploading) handleChangePicture();
          // Told of the end of an upload as well as its start. Only the start empties the picture,
          // so the end cannot wipe the name that onFinish writes.
          setUploading(uploading);
        }}
        onFinish={({ filename }) => handleChangePicture(filename)}
      />
    </div>
  );
}
