/*
 * Names a payment type for display; whatever is not card, undefined included, reads "Boleto".
 */
import { PAYMENT_TYPE } from "stores";

export const paymentName = (type: unknown) => (type === PAYMENT_TYPE.card ? "Cartão de Crédito" : "Boleto");
