import { detailsOf } from "@trevon/core";
import { useLayoutEffect, useState } from "react";
import { digitsOf } from "shared/format/digitsOf";
import { usePostalCodeLookup } from "shared/hooks/usePostalCodeLookup";
import { activationsStore, type ContactData, PAYMENT_TYPE } from "stores";
import { EMPTY_CEP, MaskCardCode, MaskCardExpiry, MaskCardNumber, MaskCepWithGaps } from "./masks";
import {
  activationId,
  isPaidOrPaying,
  payByBoleto,
  payByCard,
  paymentType,
  resumePaidSale,
  sendAddress,
} from "./migration";

/* The steps that both wizards have: what is typed in them and what their button does. For observers. */

export interface Step {
  /** The steps before it are done. */
  isReached: boolean;
  isReady: boolean;
  /** Waits for something else than its own request. */
  busy?: boolean;
  /** Sending buys the plan, which takes a yes. */
  isPurchase?: boolean;
  /** An administrative login may take it. */
  onlyReads?: boolean;
  send?: () => unknown;
}

/** True once it is settled whether a plan is paid already. */
export function usePaymentSettled() {
  const [isSettled, setSettled] = useState(false);
  useLayoutEffect(() => {
    // While it is being paid, the answer decides.
    if (!isPaidOrPaying()) resumePaidSale();
    setSettled(true);
  }, []);
  return isSettled;
}

/** The texts of a form; `field` gives the properties of one input. */
export function useTexts<Name extends string>(empty: Record<Name, string>) {
  const [texts, setTexts] = useState(empty);
  const field = (name: Name) => ({
    value: texts[name],
    // They are the consumer's data, on a device that is not theirs.
    autoComplete: "off",
    onChange: (text: string) => setTexts((before) => ({ ...before, [name]: text })),
  });
  return { texts, field };
}

export function useIdentityStep() {
  const { texts, field } = useTexts({ mother: "", birth: "" });
  const { motherNames = [], birthDates = [] } = activationsStore.clientDataResult ?? {};
  const byBoleto = paymentType() === PAYMENT_TYPE.boleto;
  const step: Step = {
    isReached: Boolean(activationId()),
    isReady: texts.mother !== "" && texts.birth !== "",
    isPurchase: byBoleto,
    send: () => {
      const isTrue = motherNames[Number(texts.mother)]?.truly && birthDates[Number(texts.birth)]?.truly;
      if (!isTrue) throw new Error("Erro na confirmação dos dados");
      return byBoleto && payByBoleto();
    },
  };
  const questions = [
    {
      ...field("mother"),
      label: "Confirme o nome da mãe do cliente",
      options: motherNames.map(({ name }) => name),
    },
    { ...field("birth"), label: "Que ano o cliente nasceu?", options: birthDates.map(({ birth }) => birth) },
  ];
  return { step, questions, byBoleto };
}

/** `lookUpOn` says when the CEP is looked up: on leaving its field, or with its eighth digit. */
export function useAddressStep(lookUpOn: "leaving" | "typing") {
  const { texts, field } = useTexts({ cep: "", street: "", addressNumber: "", addressDetail: "" });
  /** What the lookup answered for the CEP that is shown. */
  const [found, setFound] = useState<Partial<ContactData> | null>(null);
  const [message, setMessage] = useState<string | null>(null);
  const lookup = usePostalCodeLookup({
    onFound: setFound,
    onFailure: (failure) => {
      const { statusCode, message } = detailsOf(failure);
      setMessage(statusCode ? "CEP inválido" : message);
    },
  });

  const cep = {
    ...field("cep"),
    mask: MaskCepWithGaps,
    onChange: (text: string) => {
      field("cep").onChange(text);
      // The mask also reports when it draws its gaps or takes them away.
      if (digitsOf(text) === digitsOf(texts.cep)) return;
      setFound(null);
      field("street").onChange("");
      lookup.handleCep(lookUpOn === "typing" ? text : "");
    },
    onBlur: () => {
      if (lookUpOn === "typing" || found || !digitsOf(texts.cep)) return;
      lookup.lookUp(texts.cep + EMPTY_CEP.slice(texts.cep.length));
    },
  };
  const isEditable = found !== null && !found.address;
  const address = found?.address || texts.street.trim();
  const { addressNumber, addressDetail } = texts;
  const step: Step = {
    isReached: Boolean(activationId()),
    isReady: Boolean(address && addressNumber.trim()),
    busy: lookup.busy,
    send: () =>
      sendAddress({
        postalCode: digitsOf(texts.cep),
        cityId: found?.cityId,
        district: found?.district,
        ...{ address, addressNumber, addressDetail },
      }),
  };
  return {
    step,
    cep,
    street: isEditable ? field("street") : { value: address || "Busca automática" },
    isEditable,
    number: field("addressNumber"),
    detail: { ...field("addressDetail"), slotProps: { htmlInput: { maxLength: 20 } } },
    /** The CEP has to be looked up again. */
    forgetStreet: () => isEditable || setFound(null),
    /** For an `AlertDialog` that tells of a failed lookup. */
    failure: { open: message !== null, title: "Atenção!", message, onClose: () => setMessage(null) },
  };
}

/** The card lives in the screen and goes with it. */
export function useCardStep() {
  const { texts, field } = useTexts({ number: "", expiry: "", name: "", cvv: "" });
  // Browsers offer to remember a hidden text as a password, unless it is good for one use only.
  const hidden = { type: "password", autoComplete: "one-time-code" } as const;
  const step: Step = {
    isReached: Boolean(activationId()),
    isReady: Object.values(texts).every(Boolean),
    isPurchase: true,
    send: () => payByCard(texts),
  };
  return {
    step,
    number: { ...field("number"), ...hidden, mask: MaskCardNumber },
    expiry: { ...field("expiry"), mask: MaskCardExpiry },
    name: field("name"),
    cvv: { ...field("cvv"), ...hidden, mask: MaskCardCode },
  };
}
