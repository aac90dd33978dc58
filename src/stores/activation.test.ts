/*
 * Plays a migration through both shared stores against the sandbox: the seller's side picks a plan
 * and sends the client's data, then the customer's side opens the activation, pays and fetches the
 * prize. The `uid` of the first answer joins the two halves.
 */
import { enter } from "sandbox/testing";
import { expect, test } from "vitest";
import { ActivationModel, activationIntegrationsStore, activationsStore } from "./activation";

test("carries a migration from the seller's wizard to the customer's voucher", async () => {
  await enter("seller");
  const [plan] = await activationsStore.products("11");
  // `clientData` takes no arguments and sends this record, so it has to be filled first.
  activationsStore.clientDataParams = new ActivationModel({
    activationProductId: plan!.id,
    clientCpf: "390.533.447-05",
    phoneNumber: "98888-7777",
    sellerCpf: "10000000108",
  });
  const { uid, motherNames } = await activationsStore.clientData();
  expect(motherNames.filter(({ truly }) => truly)).toHaveLength(1);

  const [activation] = await activationIntegrationsStore.scope().where({ uid }).all();
  const id = activation!.id;
  const customer = await activationIntegrationsStore.getForCustomer(id);
  expect(customer).toMatchObject({
    act: { itgActivationProduct: plan },
    seller: { name: "Marina Duarte Alves" },
  });
  const card = { creditCardName: "ANA", creditCardExpireDate: "12/39", cvv: "123" };
  const pay = (creditCardNumber: string) =>
    activationIntegrationsStore.customerPay({
      activationId: String(id),
      selectedPrize: 30,
      creditCardNumber,
      ...card,
    });
  // A refused card must leave the activation open, as the same id is paid next with another
  // number.
  await expect(pay("4000 0000 0000 0002")).rejects.toThrow("não foi aprovado");
  await pay("4111 1111 1111 1111");
  expect((await activationIntegrationsStore.getPrize(uid)).voucherCode).toBeTruthy();
});

test("shows no activation after a spoilt link", async () => {
  await enter("seller");
  // A good answer goes first, so that the null below proves the old customer is cleared before the
  // failing request.
  await activationIntegrationsStore.getForCustomer(1);
  expect(activationIntegrationsStore.getForCustomerResult).not.toBeNull();
  await expect(activationIntegrationsStore.getForCustomer(999_999)).rejects.toThrow("não encontrada");
  expect(activationIntegrationsStore.getForCustomerResult).toBeNull();
});
