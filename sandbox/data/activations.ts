/*
 * Makes the starting data of phone plan activations: the products on sale in each area code, and
 * 64 activations by sellers. An activation takes its product from the area code of the seller's
 * store, so the products must cover the area codes of the stores. The position in the list decides
 * which plan is sold and whether the process was finished.
 */
import type { Tables } from "../core/tables.ts";

/** Plans of a telecom vendor: the price of "2" is charged to a credit card, that of "1" by bank slip. */
const plans: [name: string, price: number, discountPrice: number, paymentType: string, internet: string][] = [
  ["Controle 12 GB", 49.99, 59.99, "2", "12 GB para navegar"],
  ["Controle 20 GB", 59.99, 59.99, "2", "20 GB para navegar"],
  ["Controle Família 40 GB", 99.99, 129.99, "2", "40 GB para a família"],
  ["Controle Fácil 8 GB", 44.99, 44.99, "1", "8 GB para navegar"],
  ["Controle Fácil 15 GB", 64.99, 69.99, "1", "15 GB para navegar"],
];

/** The payment of the newest activation, with a number that no bank gives out. The partner's side is JSON text. */
const withTestCard = {
  paymentRequest: {
    card: { number: "4111111111111111", cvv: "987", expireMonth: "07", expireYear: "29" },
    paymentDay: "null",
  },
  plPaymentRequest: JSON.stringify({
    pagamento: { numeroCartao: "4111 1111 1111 1111", codigoSeguranca: 987, titular: null },
    parcelas: [{ valor: 49.99, recorrente: true }],
  }),
};

export default {
  "itg-activation-products": {
    // Each area code found among the cities gets its own copy of the five plans. The sku holds the
    // position, as in PLN-11-1 for the first plan in area 11, so reordering the plans changes what
    // a sku means.
    rows: ({ db }) =>
      [...new Set(db.rows("cities").map(({ ddd }) => ddd))].flatMap((ddd: string) =>
        plans.map(([name, price, discountPrice, paymentType, internet], i) => ({
          name,
          sku: `PLN-${ddd}-${i + 1}`,
          price,
          discountPrice,
          paymentType,
          ddd,
          internet,
          minutes: "Ligações ilimitadas para todo o Brasil",
          wifi: i < 3 ? "Acesso à rede de Wi-Fi parceira" : null,
          extra: i === 2 ? "Assinatura de música incluída" : null,
        })),
      ),
  },
  "itg-activations": {
    // The maker's random numbers come in sequence, so adding, removing or moving a draw changes
    // the values made after it, in later rows too.
    rows: ({ db, make }) =>
      Array.from({ length: 64 }, (_, i) => {
        const seller = make.pick(db.rows("users").filter((user) => user.accountId && user.id !== 6));
        // The picked user needs a seller record with an existing store, since the area code and
        // the CNPJ are read from it.
        const store = db.find("stores", db.by("sellers", "userId", seller.id)[0]?.storeId);
        // Positions with remainder 2 by 5 take index 3, a plan paid by bank slip; the others
        // rotate through the first three. So i = 7 gives index 3 and i = 8 index 2. The last row,
        // i = 63, gets index 0, whose price of 49.99 matches the instalment in withTestCard.
        const plan = db.by("itg-activation-products", "ddd", store.ddd)[i % 5 === 2 ? 3 : i % 3];
        const home = db.find("contact-data", make.int(1, 90));
        const { name } = make.person();
        // Unfinished are i = 1, 6, 11 and so on up to 61: 13 of 64, without order code or prize.
        const isDone = i % 5 !== 1;
        const client = { clientCpf: make.cpf(), phoneNumber: `9${make.digits(8)}` };
        return {
          uid: `act-${i + 1}`,
          orderCode: isDone ? `P${make.digits(8)}` : null,
          name,
          ...client,
          birthDate: `19${make.int(70, 99)}-0${make.int(1, 9)}-1${make.int(0, 9)}`,
          motherName: make.woman(),
          email: `cliente${i + 1}@exemplo.com.br`,
          postalCode: home.postalCode,
          address: home.address,
          addressNumber: home.addressNumber,
          cnpj: store.cnpj,
          sellerCpf: seller.cpf,
          itgActivationProductId: plan.id,
          prizeItemId: isDone ? 30 + (i % 3) : null,
          ...stepLog(client, isDone),
          ...(i === 63 && withTestCard),
          created: make.day(i - 64, "18:20"),
        };
      }),
  },
} satisfies Tables;

/** What was sent and received at each step. */
function stepLog(client: object, isDone: boolean) {
  const accepted = { status: "OK" };
  // An unfinished activation stops after the client data, so its address and payment steps are
  // null.
  const later = (document: object) => (isDone ? document : null);
  return {
    clientDataRequest: client,
    clientDataResponse: accepted,
    plClientDataRequest: client,
    plClientDataResponse: accepted,
    plClientData2Request: { consulta: "elegibilidade" },
    plClientData2Response: { elegivel: true },
    addressRequest: later({ cityId: 1 }),
    addressResponse: later(accepted),
    plAddressRequest: later({ cidade: 1 }),
    plAddressResponse: later(accepted),
    paymentRequest: later({ card: "****", paymentDay: "null" }),
    paymentResponse: later(accepted),
    plPaymentRequest: later({ cartao: "****" }),
    plPaymentResponse: later({ aprovado: true }),
  };
}
