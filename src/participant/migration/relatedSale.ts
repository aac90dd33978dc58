import { detailsOf, Failure, failureMessage, isRefusal, type Model } from "@trevon/core";
import { beginWithLine, campaignId, endMigration, mayBePaid } from "shared/migration/migration";
import { notePaidSale } from "shared/migration/paidSale";
import { refreshFigures } from "shared/sale/useSaleRegistration";
import {
  activationIntegrationsStore,
  activationsStore,
  type ClientData,
  campaignUsersStore,
  mySalesStore,
  type Sale,
  salesStore,
} from "stores";

/** Takes the sale that the card hands over; else goes on with that of the campaign, or starts an empty one. */
export function holdSaleFor(id: number) {
  const { saleToMigrate } = salesStore;
  salesStore.assign({ saleToMigrate: null });
  if (saleToMigrate) beginWithLine(saleToMigrate.g("input"), saleToMigrate);
  if (campaignId() === id) return;
  const sale = {
    quantity: 1,
    saleDate: new Date().toISOString(),
    inputDetail: {},
    input: "",
    campaignId: id,
  };
  activationsStore.begin({}, salesStore.build(sale));
}

/** The consumer pays by a link, not at the counter. */
export const isConsumerPaid = () =>
  campaignUsersStore.availableResult.some(
    ({ attributes: { campaign } }) => campaign?.id === campaignId() && campaign?.migrationConsumer,
  );

const offersFor = (sale: Model<Sale>) => `/migration-products/${sale.g("campaignId")}`;

/** Runs the job until it has succeeded once; who asks meanwhile waits for the same run. */
function once(job: () => Promise<unknown>) {
  let run: Promise<unknown> | undefined;
  return () => {
    run ??= job().catch((failure) => {
      run = undefined;
      throw failure;
    });
    return run;
  };
}

async function isRegistered(uid: string) {
  const sales = await mySalesStore.scope().order("desc").limit(50).rows();
  return sales.some(({ inputDetail }) => inputDetail?.activationId === uid);
}

/** A slow answer may find the next migration under way. */
function end(sale: Model<Sale>) {
  if (activationsStore.relatedSale === sale) endMigration();
}

async function register(sale: Model<Sale>, activationId: string) {
  const inputDetail = sale.get("inputDetail");
  // Named by an earlier try, or before a reload. That try may have arrived, and then every other one is refused.
  const mayBeRegistered = inputDetail?.activationId === activationId;
  sale.set({ inputDetail: { ...inputDetail, migration: true, activationId } });
  if (!mayBeRegistered || !(await isRegistered(activationId))) {
    await salesStore.register(sale.toJS()).catch((failure) => {
      // What is refused for good must not keep the seller from the next migration.
      if (isRefusal(failure)) end(sale);
      throw failure;
    });
  }
  const participation = campaignUsersStore.availableResult.find(
    (one) => one.g("campaignId") === sale.g("campaignId"),
  );
  refreshFigures(participation, true);
  end(sale);
}

/** With the link on its way the consumer may pay, as if the plan were paid at the counter. */
function leaveToConsumer(sale: Model<Sale>, uid: string) {
  if (activationsStore.relatedSale !== sale) return;
  activationsStore.assign({ paymentResult: {} });
  notePaidSale(uid, sale.g("input")).settle({});
}

/** Only a write that was answered is known not to have been done. */
function problem(text: string, reason: unknown) {
  const { isWrite, unanswered } = detailsOf(reason);
  return isWrite && !unanswered ? `${text}: ${failureMessage(reason)}` : failureMessage(reason);
}

/** What is left to do at the end. It keeps what it needs, since the registration empties the store. */
function conclude(sale: Model<Sale>, uid: string) {
  const phone = sale.g("input");
  const byConsumer = Boolean(sale.g("migrationConsumer"));
  const sendSms = once(async () => byConsumer && activationIntegrationsStore.sendSms(uid));
  const sendSale = once(() => register(sale, uid));

  /** Its failure says how far each of the two has come. */
  async function send() {
    if (byConsumer) leaveToConsumer(sale, uid);
    const [sms, registration] = await Promise.allSettled([sendSms(), sendSale()]);
    if (sms.status === "fulfilled" && registration.status === "fulfilled") return;
    const lines = [
      sms.status === "rejected"
        ? problem("O SMS não foi enviado", sms.reason)
        : byConsumer && "O SMS foi enviado.",
      registration.status === "rejected"
        ? problem("A venda não foi registrada", registration.reason)
        : "A venda foi registrada.",
    ];
    const message = lines.filter(Boolean).join("\n");
    const details = [sms, registration].map((one) => one.status === "rejected" && detailsOf(one.reason));
    throw new Failure(Object.assign({}, ...details, { message }));
  }

  /** The plan was not sold after all. The result is where the seller goes on, with the line that was handed over last. */
  function beginAnew() {
    const next = salesStore.saleToMigrate ?? salesStore.build(sale.toJS());
    salesStore.assign({ saleToMigrate: next });
    endMigration();
    return offersFor(next);
  }

  /** Where the seller goes on: with the line that was handed over since, unless that was only to get back here. */
  function nextPage() {
    const { saleToMigrate } = salesStore;
    return saleToMigrate && saleToMigrate.g("input") !== phone ? offersFor(saleToMigrate) : "/";
  }
  return { byConsumer, phone, outcome: activationsStore.paymentResult, send, beginAnew, nextPage };
}

/** One for each activation, so that who leaves the last step and comes back sends nothing twice. */
const conclusions = new WeakMap<ClientData, ReturnType<typeof conclude>>();

/** There is none before the plan is paid or left to the consumer. */
export function currentConclusion() {
  const { clientDataResult: client, relatedSale: sale } = activationsStore;
  if (!client || !sale || !(sale.g("migrationConsumer") || mayBePaid())) return undefined;
  if (!conclusions.has(client)) conclusions.set(client, conclude(sale, client.uid));
  return conclusions.get(client);
}
