/*
 * Tells the story of the campaigns so far: who joined or refused, what they sold, how each due
 * sale was decided and what was paid. tell walks campaigns and sellers, join makes a
 * participation, sell adds sales to it, and decide turns a due sale into a validation and perhaps
 * credits. All of them fill the arrays of one history, where ids are positions counted from 1.
 * Values are drawn from one maker in sequence, so adding, dropping or reordering a draw changes
 * what follows.
 */
import type { Database } from "../core/database.ts";
import { picture } from "../core/pictures.ts";
import { createMaker, type Maker, spelled, wallClock } from "../core/seed.ts";
import { type Campaign, hasStarted, inputOf, typeOf } from "../data/campaigns.ts";
import { checkpointAt } from "../data/hierarchy.ts";
import { homeStoreOf } from "../data/places.ts";
import { audienceTest, stateOf } from "../data/targets.ts";
import { boostAt } from "./figures.ts";
import { invitedUserId, planOf } from "./plans.ts";

/** What happened in the campaigns so far: who took part, and what became of each sale. */
interface History {
  participations: Participation[];
  sales: Sale[];
  validations: any[];
  credits: any[];
}

export interface Participation {
  id: number;
  campaignId: number;
  userId: number;
  campaignUserStatusId: number;
  campaignUserStatusDetailId: number;
  rejectionReason: string | null;
  /**
   * Null for a refusal, which has a rejectionDate instead.
   */
  agreementDate: string | null;
  [field: string]: any;
}

export interface Sale {
  id: number;
  campaignId: number;
  campaignUserId: number;
  /**
   * Null when the campaign has no product lines.
   */
  productCampaignId: number | null;
  /**
   * The boost that ran when the sale was created.
   */
  productBoostId: number | null;
  sellerId: number;
  storeId: number;
  /**
   * The bare text as typed; inputDetail holds its parts, formatted for reading.
   */
  input: string;
  inputDetail: Record<string, any>;
  quantity: number;
  price: number | null;
  saleDate: string;
  /**
   * Starts at 1; decide may set 2 for approved or 3 for rejected.
   */
  statusId: number;
  validateAfter: string;
  /**
   * Stays null while the sale waits.
   */
  validationDate: string | null;
  created: string;
  [field: string]: any;
}

/**
 * Keyed weakly, so a history goes when its database does. Callers share the same arrays and
 * objects, and a change to them shows everywhere.
 */
const histories = new WeakMap<Database, History>();

/** Several tables tell parts of it. */
export function historyOf(db: Database): History {
  const known = histories.get(db);
  if (known) return known;
  // The result is stored once tell has finished, so no table that tell reads may itself ask
  // historyOf for the same database: that would recurse without end.
  const history = tell(db, createMaker("history"));
  histories.set(db, history);
  return history;
}

const day = 86_400_000;
/**
 * Takes fractions of days too: 0.1 is 2.4 hours.
 */
const later = (date: string, days: number) => new Date(Date.parse(date) + days * day).toISOString();

/** Sellers in the stores of the manager of the README, who is kept busy. */
const isInTeam = (userId: number) => userId > 9 && homeStoreOf(userId) <= 3;

function tell(db: Database, make: Maker): History {
  const history: History = { participations: [], sales: [], validations: [], credits: [] };
  // Read once, so that all comparisons in this run use the same instant.
  const now = new Date().toISOString();
  for (const campaign of db.rows("campaigns")) {
    if (!campaign.enabled || !hasStarted(campaign)) continue;
    const isInvited = audienceTest(db, campaign.audienceId);
    const { answer } = planOf(campaign.id);
    const isOver = campaign.campaignEnd < now;
    for (const seller of db.rows("sellers")) {
      const user = db.find("users", seller.userId)!;
      // Users 1 and 2 follow the answer that planOf gives for the campaign; chance decides for the
      // others.
      const isNamed = user.id <= 2;
      if ((isNamed && answer === "invited") || (user.isManager && !campaign.availableToManagers)) continue;
      const usualInterest = isNamed ? 1 : isInTeam(user.id) ? 0.75 : isOver ? 0.1 : 0.22;
      // In a campaign with the answer "invited" this user gets a chance of 0.
      const interest = user.id === invitedUserId && answer === "invited" ? 0 : usualInterest;
      // Users outside the audience draw no number, so a change to an audience also shifts the
      // draws after it.
      if (!isInvited(user) || !make.chance(interest)) continue;
      const refused = isNamed ? answer === "rejected" : make.chance(0.07);
      const participation = join(history.participations.length + 1, campaign, user, refused, make);
      history.participations.push(participation);
      const isSelling = !refused && typeOf(campaign) !== "QUIZ";
      // The lower bound of the count: 8 in a daily campaign, 2 for user 1, otherwise 0, so others
      // may end up without sales.
      const usual = typeOf(campaign) === "META_DIARIA" ? 8 : user.id === 1 ? 2 : 0;
      const count = isSelling ? make.int(usual, usual + 5) : 0;
      for (let i = 0; i < count; i++) sell({ db, make, history, now }, campaign, participation, seller, i);
    }
  }
  return history;
}

/**
 * A draw of 3 gives 3.001 / 20 of a day, about 3.6 hours after the start of the campaign. A
 * refusal uses the same instant as its rejection date.
 */
function join(id: number, campaign: Campaign, user: any, refused: boolean, make: Maker): Participation {
  // Midnight in Brazil is some hours later. And 21:00 sharp, midnight in UTC, would be taken for a day without an hour.
  const agreementDate = later(campaign.campaignStart, (make.int(3, 20) + 0.001) / 20);
  return {
    id,
    campaignId: campaign.id,
    userId: user.id,
    ...searched(user),
    campaignUserStatusId: refused ? 3 : 1,
    campaignUserStatusDetailId: refused ? make.int(3, 7) : 1,
    rejectionReason: null,
    agreementDate: refused ? null : agreementDate,
    rejectionDate: refused ? agreementDate : null,
    created: agreementDate,
  };
}

/** What the search of the office finds a row by; it asks lists without people for the same. */
export const searched = ({ name, cpf }: any) => ({ name, clientCpf: cpf, sellerCpf: cpf });
export const notPeople = { clientCpf: null, sellerCpf: null };

/**
 * What sell and decide share. Both write to history, and decide gets a maker of its own.
 */
interface Scene {
  db: Database;
  make: Maker;
  history: History;
  now: string;
}

/**
 * Needs an accepted participation: the span of possible dates starts at agreementDate, which is
 * null after a refusal.
 */
function sell(
  scene: Scene,
  campaign: Campaign,
  { id, agreementDate }: Participation,
  seller: any,
  nth: number,
) {
  const { db, make, history, now } = scene;
  const lines = db.by("product-campaigns", "campaignId", campaign.id);
  const isSurvey = inputOf(campaign) === "SEARCH";
  // There is always something left to look for.
  const line = isSurvey ? lines.slice(0, -3)[nth] : lines.length > 0 ? make.pick(lines) : undefined;
  if (isSurvey && !line) return;
  const product = db.find("products", line?.productId);
  // Caps the span at now, so a running campaign gets no sales from the future.
  const end = Math.min(Date.parse(campaign.campaignEnd), Date.parse(now));
  const start = Date.parse(agreementDate!);
  const instant = new Date(start + ((end - start) * make.int(0, 1000)) / 1000).toISOString();
  // Replaces the hour and keeps the minutes: T02:17 may become T15:17. Where that would lie ahead
  // of now, the next line keeps the original instant.
  const inOpeningHours = instant.replace(/T../, `T${make.int(12, 22)}`);
  const created = inOpeningHours < now ? inOpeningHours : instant;
  const store = db.find("stores", seller.storeId);
  // Looked up after the hour is settled, as the boost depends on the final instant.
  const boost = boostAt(db, line?.id, created);
  // evidence must be spread after promoter, which one kind of input overrides. The fields draw in
  // the order they are written, so moving them changes the numbers.
  const sale: Sale = {
    id: history.sales.length + 1,
    campaignId: campaign.id,
    campaignUserId: id,
    productCampaignId: line?.id ?? null,
    productBoostId: boost?.id ?? null,
    sellerId: seller.id,
    sellerCpf: db.find("users", seller.userId)!.cpf,
    storeId: store.id,
    promoter: null,
    ...evidence(inputOf(campaign)!, {
      make,
      store,
      code: stateOf(db, store)?.code,
      created,
      product,
      campaignUserId: id,
      nth,
    }),
    quantity: isSurvey || make.chance(0.9) ? 1 : 2,
    price: product ? make.int(product.minPrice, product.maxPrice) : null,
    saleDate: created,
    statusId: 1,
    validateAfter: later(created, campaign.validationPeriod),
    validationDate: null,
    noValidationDate: false,
    duplication: null,
    checkpointId: checkpointAt(db, campaign.companyId, created)?.id ?? null,
    customInfo: { canal: "aplicativo" },
    created,
  };
  history.sales.push(sale);
  // What the hour of the day decides must not change the sales after it.
  const own = { ...scene, make: createMaker(`sale ${sale.id}`) };
  // A sale not yet due keeps status 1 and gets no validation.
  if (sale.validateAfter < now) decide(own, campaign, sale, boost?.rate ?? 1);
}

/**
 * Most sales are approved some hours after they are due and paid a week later. Others wait for the next batch,
 * or for somebody to look at them.
 */
function decide({ db, make, history, now }: Scene, campaign: Campaign, sale: Sale, rate: number) {
  // Adds up to two days, in steps of a tenth. If that lies ahead of now, the sale stays undecided.
  const validated = later(sale.validateAfter, make.int(0, 20) / 10);
  if (validated > now) return;
  const luck = make.int(1, 100);
  const isOld = later(validated, 45) < now;
  // Luck 1 to 7 leaves a recent sale waiting, 8 to 19 rejects and 20 or more approves. Once the
  // validation is over 45 days old nothing waits any longer: luck 5 then rejects.
  const statusId = luck < 8 && !isOld ? 1 : luck < 20 ? 3 : 2;
  const line = db.find("product-campaigns", sale.productCampaignId);
  const product = db.find("products", line?.productId);
  const reward = (line?.reward ?? campaign.fixedReward ?? 0) * rate * sale.quantity;
  const isInvoice = inputOf(campaign) === "NFE";
  const statusDetailId =
    statusId === 1 ? (isInvoice ? make.pick([1, 20]) : 1) : statusId === 2 ? 10 : make.int(30, 36);
  const seller = db.find("sellers", sale.sellerId);
  const user = db.find("users", seller.userId)!;
  // Approval alone does not pay; seven more days must have passed.
  const isPaid = statusId === 2 && later(validated, 7) < now;
  const validation = {
    id: history.validations.length + 1,
    description: product?.name ?? campaign.name,
    step: 1,
    saleId: sale.id,
    campaignId: campaign.id,
    companyId: campaign.companyId,
    userId: user.id,
    ...searched(user),
    statusId,
    statusDetailId,
    evidenceTypeId: isInvoice ? 3 : typeOf(campaign) === "CONVIDE_AMIGO" ? 4 : 1,
    evidenceId: isInvoice ? sale.id : user.id,
    evidenceDetails:
      isInvoice && product ? { produtos: [{ descricao: `${spelled(product.name)} UN` }] } : null,
    sourceTypeId: 1,
    sourceId: sale.id,
    reward: statusId === 3 ? 0 : reward,
    validationBatchId: budgetOf(db, campaign.companyId, validated),
    lowerCredit: isPaid && luck === 99,
    lowerCreditDetail: isPaid && luck === 99 ? { diff: -5, reason: "Orçamento do mês esgotado" } : null,
    created: validated,
  };
  history.validations.push(validation);
  // Changes the sale that already stands in history.sales.
  sale.statusId = statusId;
  sale.validationDate = statusId === 1 ? null : validated;
  if (!isPaid || reward === 0) return;
  // For these sellers account 2 gets a tenth as well, at least 1: a reward of 40 adds 4, a reward
  // of 3 adds 1.
  const managed = isInTeam(user.id) || user.id === 1;
  // Details are matched to the credits by position, the first to the seller and the second to
  // account 2; a missing one becomes null.
  const details = db.by(
    "reward-distribution-details",
    "rewardDistributionId",
    db.by("product-campaign-reward-distributions", "productCampaignId", line?.id)[0]?.rewardDistributionId,
  );
  for (const [i, { accountId, amount }] of [
    { accountId: user.accountId!, amount: reward },
    ...(managed ? [{ accountId: 2, amount: Math.max(1, Math.round(reward / 10)) }] : []),
  ].entries()) {
    history.credits.push({
      validationId: validation.id,
      accountId,
      amount,
      currentBalance: i === 0 && luck > 80 ? amount : 0,
      rewardDistributionDetailId: details[i]?.id ?? null,
      created: later(validated, 7),
    });
  }
}

/** Each month has one batch that validates on its own; it bears the id of the month's budget. */
function budgetOf(db: Database, companyId: number, date: string) {
  // Months turn on the wall clock: 01:00 UTC on 1 March is still February in Brasília and belongs
  // to its budget. Without a matching budget the result is null.
  const [year, month] = wallClock(date).split("-").map(Number);
  const vendor = db.by("vendors", "companyId", companyId)[0];
  return (
    db
      .by("monthly-budgets", "vendorId", vendor?.id)
      .find((budget) => budget.year === year && budget.month === month)?.id ?? null
  );
}

interface Evidence {
  make: Maker;
  store: any;
  /** Of the state, as access keys begin with it. */
  code: number;
  created: string;
  product: any;
  campaignUserId: number;
  nth: number;
}

/** What the seller typed, as the input of the campaign asks for it. */
function evidence(kind: string, { make, store, code, created, product, campaignUserId, nth }: Evidence) {
  const [year, month, date] = wallClock(created).slice(0, 10).split("-") as [string, string, string];
  // Drawn for all kinds, even those that ignore it; moving it into the cases would shift the draws
  // after it.
  const cpf = make.cpf();
  const order = () => `${make.int(1, 9)}-${make.digits(11)}`;
  switch (kind) {
    case "NFE": {
      const coupon = make.digits(6);
      const invoicePicture = picture("invoice", coupon);
      // Such a store gives the coupon alone as input and access key, with the date and cnpj beside
      // it.
      if (store.inputConfig === "IMAGE") {
        const invoiceDate = `${date}/${month}/${year}`;
        return {
          input: coupon,
          inputDetail: { invoicePicture, invoiceDate, invoiceCnpj: store.cnpj, accessKey: coupon },
        };
      }
      // With a two-digit state code and a 14-digit cnpj this makes 2 + 2 + 2 + 14 + 8 + 6 + 1 + 9
      // = 44 digits.
      const input = `${code}${year.slice(2)}${month}${store.cnpj}55001000${coupon}1${make.digits(9)}`;
      // Groups the key by fours; the lookahead avoids a space after the last group.
      return { input, inputDetail: { invoicePicture, accessKey: input.replace(/(.{4})(?=.)/g, "$1 ") } };
    }
    case "INVITE_FRIEND": {
      const phone = make.mobile(store.ddd);
      return {
        input: cpf,
        inputDetail: { cpf: masked(cpf), phone: `(${phone.slice(0, 2)}) ${dashed(phone.slice(2))}` },
      };
    }
    case "MSISDN": {
      const phone = make.mobile(store.ddd);
      return { input: phone, inputDetail: { ddd: store.ddd, phone: dashed(phone.slice(2)) } };
    }
    case "IMEI": {
      const imei = `35${make.digits(13)}`;
      // Turns 351234567890123 into 351234-56-789012-3.
      return { input: imei, inputDetail: { imei: imei.replace(/^(.{6})(..)(.{6})/, "$1-$2-$3-") } };
    }
    case "NUMERIC": {
      const number = make.digits(7);
      return { input: number, inputDetail: { number } };
    }
    case "GENERIC": {
      const generic = `AUR-${make.digits(4)}`;
      return { input: generic, inputDetail: { generic } };
    }
    case "CHASSI_CODE": {
      const input = `9c6kg${make.digits(12)}`;
      return { input, inputDetail: { chassiCode: input } };
    }
    case "REQUEST_AND_PROMOTER": {
      const [request, promoter] = [order(), `TR${make.digits(6)}`];
      // Also returns promoter at the top level, where it replaces the null in the sale.
      return { input: request, inputDetail: { request, promoter }, promoter };
    }
    case "REQUEST_VEK": {
      const request = order();
      return { input: request, inputDetail: { request } };
    }
    case "SEARCH":
      // Needs a product, which sell ensures by stopping a survey that has no line left.
      return { input: `${product.id} - ${campaignUserId}`, inputDetail: surveyed(product, nth) };
    default:
      return { input: cpf, inputDetail: { cpf: masked(cpf) } };
  }
}

/** The first answer is not finished, and the second product is not on display. */
function surveyed({ id: productId, name, minPrice }: any, nth: number) {
  const found = { productId, hasProduct: true, picture: picture("product", name) };
  if (nth === 0) return { ...found, disablePictureEdit: false };
  if (nth === 1) return { productId, hasProduct: false, disablePictureEdit: true };
  // From the third answer on all is filled in, with amounts as text: a minPrice of 100 gives an
  // invoicesValue of "12".
  return {
    ...found,
    disablePictureEdit: true,
    productAvailabilitResolved: true,
    infoResolved: true,
    cashValue: String(minPrice),
    countInvoices: "10",
    invoicesValue: String(Math.ceil(minPrice / 9)),
  };
}

/**
 * 12345678901 becomes 123.456.789-01.
 */
const masked = (cpf: string) => cpf.replace(/^(...)(...)(...)/, "$1.$2.$3-");
/**
 * 987654321 becomes 98765-4321, so the area code must be cut off first.
 */
const dashed = (phone: string) => phone.replace(/^(.{5})/, "$1-");
