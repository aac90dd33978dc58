/*
 * Builds the versions of a company's store hierarchy and the rows that hang on them. Each
 * checkpoint covers half a year and gets one change per sheet, and the links between the two are
 * worked out from the ids, so the order of the rows matters. Managers and validities are then
 * repeated for the last two versions of company 2. Apart from that come a small tree of store
 * groups, the districts of the cities and monthly figures on how each store takes part.
 */
import type { Database } from "../core/database.ts";
import { computed, hasMany, type Tables } from "../core/tables.ts";

/** Half-years for which the store bases of two vendors, one network and the platform hold; the last one runs. */
const periods = [2, 3, 21, 1].flatMap((companyId) => [-12, -6, 0].map((month) => ({ companyId, month })));
/**
 * One change is made for each name, in this order, and versionsOf finds changes by these names.
 * The length also serves to get from a change back to its checkpoint.
 */
const tables = ["Manager", "Validity", "StoreCategory"];

/** The levels of the managers among the roles of a realm. */
export const levelOf: Record<string, number> = { GERENTE: 2, SUPERVISOR: 3 };

/** The version of a company's hierarchy that held at that time. */
export const checkpointAt = (db: Database, companyId: number, time = new Date().toISOString()) =>
  db
    .by("checkpoints", "companyId", companyId)
    .find(({ start, end }) => start <= time && (!end || end >= time));

export default {
  checkpoints: {
    // The rows run company by company, oldest half-year first. versionsOf relies on that when it
    // takes the last ones as the newest.
    rows: ({ make }) =>
      periods.map(({ companyId, month }) => {
        const start = make.month(month);
        // Ends one second before the next half-year starts, so two versions of a company don't
        // overlap even though checkpointAt counts both ends in.
        const end = new Date(Date.parse(make.month(month + 6)) - 1000).toISOString();
        return {
          companyId,
          description: `Base de lojas ${start.slice(5, 7)}/${start.slice(0, 4)}`,
          start,
          end,
          created: start.replace("T00", "T12"),
        };
      }),
    relations: {
      changeCheckpoints: hasMany("change-checkpoints"),
      changes: computed("changes", (checkpoint, db) =>
        db
          .by("change-checkpoints", "checkpointId", checkpoint.id)
          .map(({ changeId }) => db.find("changes", changeId)),
      ),
    },
  },
  changes: {
    // Checkpoint 1 gets changes 1 to 3, checkpoint 2 gets 4 to 6, and so on, as long as ids follow
    // the order of the rows.
    rows: ({ db }) =>
      db.rows("checkpoints").flatMap(({ id, companyId, start }) =>
        tables.map((table) => ({
          table,
          companyId,
          description: `Planilha ${id} de ${start.slice(0, 7)}`,
          created: start.replace("T00", "T12"),
        })),
      ),
    relations: { changeCheckpoints: hasMany("change-checkpoints"), managers: hasMany("managers") },
  },
  "change-checkpoints": {
    // Undoes that numbering: with three tables, changes 4, 5 and 6 divide and round up to
    // checkpoint 2, and 7 gives 3. Any change added out of this pattern would be linked to the
    // wrong checkpoint.
    rows: ({ db }) =>
      db.rows("changes").map(({ id }) => ({ changeId: id, checkpointId: Math.ceil(id / tables.length) })),
  },
  validities: {
    rows: ({ db }) => {
      // Each store is valid in both versions, so it gets two rows.
      const versions = versionsOf(db, "Validity", 2);
      return db
        .rows("custom-stores")
        .flatMap(({ id }) => versions.map((changeId) => ({ customStoreId: id, changeId })));
    },
  },
  "custom-stores": {
    relations: {
      validities: hasMany("validities"),
      customStoreManagers: hasMany("custom-store-managers"),
      customStoreTrees: hasMany("custom-store-trees"),
    },
  },

  managers: {
    // Sellers whose role has a level appear once per version, under a different changeId. Code
    // that wants one row per manager must pick a version first.
    rows: ({ db }) =>
      versionsOf(db, "Manager", 2).flatMap((changeId) =>
        db
          .rows("sellers")
          .filter(({ roleDetail }) => roleDetail in levelOf)
          .map((seller) => {
            // Each such seller needs a user, since name and cpf are read from it without a check.
            const { id: userId, name, cpf } = db.find("users", seller.userId)!;
            return {
              userId,
              label: name,
              userCpf: cpf,
              changeId,
              companyId: 2,
              level: levelOf[seller.roleDetail],
              priority: 1,
            };
          }),
      ),
    relations: { customStoreManagers: hasMany("custom-store-managers") },
  },
  "custom-store-managers": {
    rows: ({ db }) =>
      db.rows("managers").flatMap((manager) => {
        // The way from manager to stores leads over the seller with the same user. A seller
        // without managedStores gets no links, and the links exist for each version of the
        // manager.
        const [seller] = db.by("sellers", "userId", manager.userId);
        return db
          .rows("custom-stores")
          .filter(({ storeId }) => seller.managedStores?.includes(storeId))
          .map(({ id }) => ({ managerId: manager.id, customStoreId: id }));
      }),
  },

  /** A region, the group of stores in it, and the manager who answers for them. */
  "store-groups": {
    // The order counts: the tree rows below call the region 1 and the group of stores 2.
    rows: () => [
      {
        name: "Regional Sudeste",
        salesManagerId: null,
        userId: null,
        customStoreId: null,
        storeGroupId: null,
      },
      {
        name: "Lojas de São Paulo",
        salesManagerId: null,
        userId: null,
        customStoreId: null,
        storeGroupId: null,
      },
      { name: "Equipe de Rogério", salesManagerId: 1, userId: 2, customStoreId: 1, storeGroupId: 1 },
    ],
    relations: {
      storeGroupTrees: hasMany("store-group-trees", "parentId"),
      customStoreTrees: hasMany("custom-store-trees"),
    },
  },
  "store-group-trees": { rows: () => [{ parentId: 1, storeGroupId: 2 }] },
  "custom-store-trees": {
    rows: () => [1, 2, 3].map((customStoreId) => ({ storeGroupId: 2, customStoreId })),
  },

  /** The networks that may see a campaign. */
  "campaign-merchants": {},

  "custom/list-districts": {
    rows: ({ db }) =>
      db
        .rows("cities")
        .flatMap(({ id, districts }) => districts.map((district: string) => ({ district, cityId: id }))),
  },

  /** What the adoption of the networks looks like, store by store. */
  "cache-merchant-data": {
    rows: ({ db, make }) => {
      // Six months, the current one last, written without a dash: "2024-03" becomes "202403".
      const months = Array.from({ length: 6 }, (_, i) =>
        make
          .month(i - 5)
          .slice(0, 7)
          .replace("-", ""),
      );
      // The rows read through each of these relations, down to the state of the city, so a field
      // added below may need its relation here.
      return db
        .list("stores", {
          include: ["merchant", { customStore: "storeCategory", contactData: { city: "state" } }],
        })
        .flatMap((store) =>
          months.flatMap((acceptAt) => {
            // Each number is the upper limit of the next, which keeps the differences below from
            // going negative. With 10 listed, 7 registered and 4 active, totalNotUser is 6 and
            // totalNotUserSale a multiple of 3.
            const totalSellerPre = make.int(2, 14);
            const totalSeller = make.int(1, totalSellerPre);
            const totalSellerAcc = make.int(0, totalSeller);
            // A store sells nothing when the chance fails or when totalSellerAcc is 0.
            const totalSale = make.chance(0.85) ? totalSellerAcc * make.int(2, 20) : 0;
            const row = {
              acceptAt,
              merchantName: store.merchant.alternativeName,
              storeName: store.stateDocument,
              storeCnpj: store.cnpj,
              storeRegional: store.customStore.storeCategory.name,
              storeInitials: store.contactData.city.state.initials,
              cityName: store.contactData.city.name,
              storeDDD: store.ddd,
              totalSellerPre,
              totalSeller,
              totalSellerAcc,
              totalSale,
              totalNotUser: totalSellerPre - totalSellerAcc,
              totalNotUserSale: (totalSellerPre - totalSeller) * make.int(0, 4),
            };
            // The figures are drawn once and given to both company 2 and the store's own network,
            // so the two see the same numbers.
            return [2, store.merchant.companyId].map((companyId) => ({ companyId, ...row }));
          }),
        );
    },
  },
} satisfies Tables;

/** The sheets of one kind that were loaded for a company, the running one last. */
function versionsOf(db: Database, table: string, companyId: number): number[] {
  // For "Manager" and company 2 the changes are 1, 4 and 7, of which 4 and 7 remain. With fewer
  // than two, it returns what there is.
  return db
    .by("changes", "companyId", companyId)
    .filter((change) => change.table === table)
    .slice(-2)
    .map(({ id }) => id);
}
