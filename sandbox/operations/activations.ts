/*
 * Plays through the activation of a phone plan, from choosing it to the consumer's prize. Client
 * data creates a row with a uid, by which the address and payment steps find it again. On the
 * other route the consumer opens the activation by id without a login, pays and picks a prize.
 * Both payments end in `finish`, and the order code it writes is what marks an activation as paid.
 * Set card and phone numbers bring about the refusals, so a failure can be called up through the
 * input.
 */
import type { Database } from "../core/database.ts";
import { fail, loseAnswerFor } from "../core/failure.ts";
import { type Operations, withoutLogin } from "../core/operations.ts";
import { picture } from "../core/pictures.ts";
import { createMaker } from "../core/seed.ts";

/** The carrier refuses the card with this number, so that a refusal can be seen. */
const refusedCard = "4000000000000002";
/** The last digits of the consumer's phone at which it refuses the consumer, the address or the boleto. */
const refusedPhone = { consumer: "0000", address: "0001", boleto: "0002" };
const success = {
  tipColor: "#3a7d44",
  tipTitle: "Próximos passos:",
  confirmation: "Migração realizada!",
  tipMessage: "Em até 48 horas o cliente recebe um SMS com a confirmação do novo plano.",
};

export default {
  "GET activation/seller": ({ query, db }) => {
    const [seller] = db.by("users", "cpf", digitsOf(query.cpf));
    // An unknown seller is answered with null and status 200, not with a 404.
    return seller ? { id: seller.id, name: seller.name, cpf: seller.cpf } : null;
  },
  "GET activation/products": ({ query, db }) => db.by("itg-activation-products", "ddd", query.ddd),
  "POST activation/client-data": ({ body, db }) => {
    const { activationProductId, sellerCpf, cnpj, email } = body ?? {};
    const clientCpf = digitsOf(body?.clientCpf);
    const phoneNumber = digitsOf(body?.phoneNumber);
    const plan = db.find("itg-activation-products", activationProductId) ?? fail(422, "Escolha um plano.");
    // These two refusals are normal answers that carry a message. They come before the insert, so
    // a refused consumer leaves no activation behind.
    if (clientCpf.length !== 11) return { message: "O CPF do consumidor não é válido." };
    if (phoneNumber.endsWith(refusedPhone.consumer)) return { message: "Esta linha não pode ser migrada." };
    const make = createMaker(`client ${clientCpf}`);
    const activation = db.insert("itg-activations", {
      uid: crypto.randomUUID(),
      orderCode: null,
      ...{ name: make.person().name, motherName: make.woman(), birthDate: `${make.int(1960, 2000)}-04-12` },
      ...{ clientCpf, phoneNumber, email: email || null, sellerCpf, cnpj },
      itgActivationProductId: plan.id,
      clientDataRequest: body,
      clientDataResponse: { status: "OK" },
    });
    // True answers are mixed with wrong ones for the consumer to choose from. A birth year of 1985
    // gives 1982, 1987 and 1985, with the last marked `truly`; among the mother's names it is the
    // second.
    const year = Number(activation.birthDate.slice(0, 4));
    return {
      uid: activation.uid,
      motherNames: [make.woman(), activation.motherName, make.woman()].map((name, i) => ({
        name,
        truly: i === 1,
      })),
      birthDates: [year - 3, year + 2, year].map((birth, i) => ({ birth, truly: i === 2 })),
    };
  },
  "POST activation/address": ({ body, db }) => {
    const { uid, postalCode, address, addressNumber } = body ?? {};
    const { id, phoneNumber } = findByUid(db, uid);
    // The status stands in the body here, while the response itself still goes out with 200.
    if (!addressNumber) return { statusCode: 422, message: "Informe o número do endereço." };
    if (phoneNumber.endsWith(refusedPhone.address))
      return { statusCode: 422, message: "A operadora não aceitou este endereço." };
    db.update("itg-activations", id, {
      ...{ postalCode, address, addressNumber },
      addressRequest: body,
      addressResponse: { status: "OK" },
    });
    return { status: "OK" };
  },
  "POST activation/payment": ({ body, db }) => {
    const { id, phoneNumber } = findByUid(db, body?.uid);
    // A card number holding the text "null" means payment by boleto, so the phone ending for a
    // refused boleto counts only in that case.
    if (body.card?.number === "null" && phoneNumber.endsWith(refusedPhone.boleto))
      return { message: "Não foi possível emitir o boleto para este cliente." };
    if (isRefused(body.card?.number))
      return { message: "O pagamento não foi aprovado pela operadora do cartão." };
    finish(db, id);
    // Comes after `finish`, so the payment is already stored whatever becomes of the answer.
    loseAnswerFor(phoneNumber);
    return success;
  },
  "POST activation/contact-request": () => ({ ...success, confirmation: "Pedido de contato registrado!" }),
  "GET activation/detail": ({ query, db }) => {
    // The parameter may be a uid or a numeric id; the uid is tried first.
    const found = db.by("itg-activations", "uid", query.id)[0] ?? db.find("itg-activations", query.id);
    if (!found) return fail(404, "Ativação não encontrada.");
    const itgActivationProduct = db.find("itg-activation-products", found.itgActivationProductId);
    const activationStatus = found.orderCode ? "Ativado" : null;
    return { activationStatus, updated: found.created, itgActivationProduct };
  },

  "POST itg-activations/get-for-customer": withoutLogin(({ body, db }) => {
    // A missing or unreadable id turns into 0, so the filter gets a number and never NaN.
    const [act] = db.list("itg-activations", {
      where: { id: Number(body?.activationId) || 0 },
      include: "itgActivationProduct",
    });
    if (!act) return fail(404, "Ativação não encontrada.");
    // This answer needs no login, so four fields are picked out; birth date, mother's name and
    // e-mail are not passed on.
    const { name, clientCpf, phoneNumber, itgActivationProduct } = act;
    return {
      act: { name, clientCpf, phoneNumber, itgActivationProduct },
      seller: { name: db.by("users", "cpf", act.sellerCpf)[0]?.name },
      consumerRewardItems: prizes,
    };
  }),
  "POST itg-activations/customer-pay": withoutLogin(({ body, db, request }) => {
    const { id, uid, orderCode, phoneNumber } =
      db.find("itg-activations", body?.activationId) ?? fail(404, "Ativação não encontrada.");
    // Without this check a second payment would overwrite the prize already chosen.
    if (orderCode) fail(422, "Este plano já foi pago.");
    if (isRefused(body.creditCardNumber)) fail(422, "O pagamento não foi aprovado pela operadora do cartão.");
    // The choice may arrive as text, and `get-prize` compares ids strictly, so it is stored as a
    // number.
    finish(db, id, Number(body.selectedPrize));
    sendLink(phoneNumber, new URL(`/act/prize/${uid}`, request.url));
    return success;
  }),
  "POST itg-activations/get-prize": withoutLogin(({ body, db }) => {
    const activation = findByUid(db, body?.uuid);
    const prize = prizes.find(({ id }) => id === activation.prizeItemId);
    // Before payment, or without a known prize, the page gets at most the description and no code.
    if (!activation.orderCode || !prize) return { voucher: prize?.description ?? null, voucherCode: null };
    // Seeded with the uid, so opening the page again shows the same voucher code.
    const make = createMaker(`prize ${activation.uid}`);
    return {
      voucher: prize.description,
      voucherCode: `vek${make.digits(8)}`,
      password: prize.id === 30 ? make.digits(4) : null,
      voucherPicture: picture("award", prize.description),
      instructions: "<ol><li>Acesse o site do parceiro.</li><li>Informe o código acima.</li></ol>",
      voucherData: [
        { name: "Protocolo", value: activation.orderCode },
        { name: "Nome", value: activation.name },
      ],
    };
  }),
  "POST itg-activations/send-sms": ({ body, db, request }) => {
    const { id, phoneNumber } = findByUid(db, body?.uid);
    // The id travels as base64: 7 becomes "Nw==", and the encoding turns that into "Nw%3D%3D" so
    // that the signs survive in a path.
    return sendLink(phoneNumber, new URL(`/act/${encodeURIComponent(btoa(String(id)))}`, request.url));
  },
  "POST itg-activations/save-feedback": ({ body }) => {
    if (!body?.phoneNumber) fail(422, "Informe o telefone do consumidor.");
    return { saved: true };
  },
} satisfies Operations;

const prizes = [
  { id: 30, description: "Cartão presente de R$ 30" },
  { id: 31, description: "2 Filmes" },
  { id: 32, description: "Assinatura Música Viva por 3 meses" },
];

const digitsOf = (text: unknown) => String(text ?? "").replace(/\D/g, "");
/**
 * Comparing digits alone means "4000 0000 0000 0002" is refused as well.
 */
const isRefused = (card: unknown) => digitsOf(card) === refusedCard;

/**
 * No message is sent; the text appears in the console. The URL object becomes plain text when the
 * answer is serialised.
 */
function sendLink(phoneNumber: string, link: URL) {
  console.info(`SMS para ${phoneNumber}: ${link}`);
  return { sent: true, link };
}

const findByUid = (db: Database, uid: unknown) =>
  db.by("itg-activations", "uid", uid)[0] ?? fail(404, "Ativação não encontrada.");

/** Nothing of the card is kept. */
function finish(db: Database, id: number, prizeItemId: number | null = null) {
  // The code is derived from the id of the activation. The prize stays null when the seller takes
  // the payment, since that route offers no choice.
  const orderCode = `P${createMaker(`order ${id}`).digits(8)}`;
  const paymentRequest = { card: "****" };
  db.update("itg-activations", id, {
    orderCode,
    prizeItemId,
    paymentRequest,
    paymentResponse: { status: "OK" },
  });
}
