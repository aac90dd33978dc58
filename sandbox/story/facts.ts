import type { Database } from "../core/database.ts";
import { wallClock } from "../core/seed.ts";
import type { Campaign } from "../data/campaigns.ts";
import type { Product } from "../data/products.ts";
import type { User } from "../data/users.ts";
import { rewardOf } from "./figures.ts";
import type { Sale } from "./history.ts";

/** A store with all that reports say about it. */
export interface Place {
  store: any;
  /** The vendor's code of the store. */
  code: string | null;
  merchant: any;
  city: string;
  uf: string;
  /** "Sudeste", and its part in one state: "RSP". */
  region: string;
  regional: string;
  manager?: User;
  supervisor?: User;
}

export interface SaleFact {
  sale: Sale;
  /** When it was registered, on the clock in Brasília: so reports count days and months. */
  registered: string;
  campaign: Campaign;
  product?: Product;
  user: User;
  roleDetail: string;
  place: Place;
  status: string;
  validation: any;
  /** What the sale is worth; nothing once it is rejected. */
  points: number;
}

export interface Scope {
  companyId?: number | string | null;
  /** As the clock in Brasília shows them; the first one is included. */
  start?: string;
  end?: string;
}

export const statusNames: Record<number, string> = { 1: "Processando", 2: "Aprovado", 3: "Rejeitado" };

export function placesOf(db: Database): Map<number, Place> {
  const stores = db.list("stores", {
    include: ["merchant", { customStore: "storeCategory", contactData: { city: "state" } }],
  });
  const places = new Map<number, Place>(
    stores.map(({ merchant, customStore, contactData, ...store }) => {
      const { name: city, state } = contactData?.city ?? {};
      const uf = state?.initials ?? "";
      const region = customStore?.storeCategory?.name ?? "Outras";
      return [
        store.id,
        { store, merchant, code: customStore?.key ?? null, city, uf, region, regional: `R${uf}` },
      ];
    }),
  );
  for (const { userId, roleDetail, managedStores } of db.rows("sellers")) {
    const role = roleDetail === "GERENTE" ? "manager" : "supervisor";
    for (const id of managedStores ?? [])
      if (places.has(id)) places.get(id)![role] ??= db.find("users", userId);
  }
  return places;
}

/** Vendors without campaigns of their own share those of a partner; no company stands for the platform. */
const partners: Record<number, number> = { 8397: 2, 10373: 2, 12: 4 };
export const seenAs = (companyId: Scope["companyId"]) =>
  partners[Number(companyId)] ?? (Number(companyId) || 1);

/** A vendor sees the sales of its campaigns, a network those of its stores, and the platform all of them. */
export function salesOf(db: Database, { companyId, start = "", end = "9" }: Scope): SaleFact[] {
  const places = placesOf(db);
  const company = seenAs(companyId);
  return db.rows("sales").flatMap((sale) => {
    const registered = wallClock(sale.created);
    if (registered < start || registered >= end) return [];
    const campaign = db.find("campaigns", sale.campaignId);
    const place = places.get(sale.storeId);
    const seller = db.find("sellers", sale.sellerId);
    const user = db.find("users", seller?.userId);
    // The office may have deleted what the sale belongs to.
    if (!campaign || !place || !user) return [];
    if (![1, campaign.companyId, place.merchant?.companyId].includes(company)) return [];
    return [
      {
        sale,
        registered,
        campaign,
        product: db.find("products", db.find("product-campaigns", sale.productCampaignId)?.productId),
        user,
        roleDetail: seller.roleDetail,
        place,
        status: statusNames[sale.statusId]!,
        validation: db.by("validations", "saleId", sale.id)[0],
        points: sale.statusId === 3 ? 0 : rewardOf(db, sale),
      },
    ];
  });
}

export interface Person {
  user: User;
  seller?: any;
  place?: Place;
  /** Accepted campaigns. */
  agreements: string[];
  sales: readonly Sale[];
  /** Nobody sells or accepts without coming in. */
  lastAccess: string | null;
}

/** The participants whom a company reaches: by its application, its campaigns or, for a network, its stores. */
export function peopleOf(db: Database, companyId?: number | string | null): Person[] {
  const places = placesOf(db);
  const company = seenAs(companyId);
  const realm = db.by("vendors", "companyId", Number(companyId))[0]?.realm;
  return db.rows("users").flatMap((user) => {
    if (!user.accountId) return [];
    const [seller] = db.by("sellers", "userId", user.id);
    const place = places.get(seller?.storeId);
    const joined = db
      .by("campaign-users", "userId", user.id)
      .filter(({ campaignUserStatusId }) => campaignUserStatusId === 1);
    const isReached =
      company === 1 ||
      user.realm === realm ||
      place?.merchant?.companyId === company ||
      joined.some(({ campaignId }) => db.find("campaigns", campaignId)?.companyId === company);
    if (!isReached) return [];
    // A rejection that the office has cancelled is active without ever having been accepted.
    const agreements = joined.flatMap(({ agreementDate }) => agreementDate ?? []);
    const sales = seller ? db.by("sales", "sellerId", seller.id) : [];
    const lastAccess = latest([...agreements, ...sales.map(({ created }) => created)]);
    return [{ user, seller, place, agreements, sales, lastAccess }];
  });
}

export const latest = (dates: readonly string[]): string | null =>
  dates.reduce<string | null>((last, date) => (last && last > date ? last : date), null);

const day = 86_400_000;
export const daysSince = (date: string) => Math.floor((Date.now() - Date.parse(date)) / day);
export const daysAgo = (days: number) => new Date(Date.now() - days * day).toISOString();

/** How much somebody used the application of late, and since when. */
export function habits({ user, sales }: Person) {
  const month = sales.filter(({ created }) => created > daysAgo(30)).length;
  const isActive = sales.some(({ created }) => created > daysAgo(60));
  const age = daysSince(user.created);
  return {
    perfil_uso:
      month > 10
        ? "Muito Uso"
        : month > 1
          ? "Medio Uso"
          : month
            ? "Pouco Uso"
            : isActive
              ? "Nenhum Uso"
              : "Inativo",
    cadastro: age > 180 ? "Antigo" : age > 30 ? "Novo" : "Recente",
  };
}

/* Grades. */

const scales = ["recency", "frequency", "value"] as const;
export type Scale = (typeof scales)[number];

export interface Score {
  userId: number;
  storeId: number;
  /** Days since the last sale, sales and points of three months. */
  figures: Record<Scale, number>;
  /** 0 to 100: better than so many percent of the sellers. */
  positions: Record<Scale, number>;
  grades: Record<Scale, string>;
  /** 0 to 12. */
  total: number;
}

/** Sellers are compared with each other; whoever sold nothing for three months has no grades. */
export function scoresOf(db: Database): { scores: Map<number, Score>; cuts: Record<Scale, number[]> } {
  const facts = salesOf(db, { start: daysAgo(90) });
  const figures = new Map<number, Score["figures"] & { storeId: number }>();
  for (const { user, place, sale, points } of facts) {
    const known = figures.get(user.id) ?? { recency: 90, frequency: 0, value: 0, storeId: place.store.id };
    known.recency = Math.min(
      known.recency,
      Math.round((Date.now() - Date.parse(sale.created)) / (day / 10)) / 10,
    );
    known.frequency++;
    known.value += points;
    figures.set(user.id, known);
  }
  const sorted = (scale: Scale) => [...figures.values()].map((one) => one[scale]).sort((a, b) => a - b);
  const orders = {
    recency: sorted("recency").reverse(),
    frequency: sorted("frequency"),
    value: sorted("value"),
  };
  const each = <T>(read: (scale: Scale) => T) =>
    Object.fromEntries(scales.map((scale) => [scale, read(scale)])) as Record<Scale, T>;
  const scores = [...figures].map(([userId, own]): [number, Score] => {
    const positions = each((scale) =>
      Math.round((100 * orders[scale].lastIndexOf(own[scale])) / Math.max(1, figures.size - 1)),
    );
    const marks = each((scale) => Math.min(3, Math.floor(positions[scale] / 25)));
    const grades = each((scale) => "DCBA"[marks[scale]]!);
    const total = scales.reduce((sum, scale) => sum + marks[scale] + 1, 0);
    return [userId, { userId, storeId: own.storeId, figures: own, positions, grades, total }];
  });
  const at = (order: number[], rate: number) => order[Math.floor(order.length * rate)] ?? 0;
  return {
    scores: new Map(scores),
    cuts: each((scale) => [0.75, 0.5, 0.25].map((rate) => at(orders[scale], rate))),
  };
}
