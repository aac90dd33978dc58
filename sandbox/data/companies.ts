/*
 * Supplies the companies of the sample world: the vendors that run campaigns, the shop chains,
 * their stores, and the codes and regions that one vendor assigns to those stores. Short lists at
 * the top are the source, and ids follow from positions in them, so their order matters to the
 * links between tables. Stores are built on the first contact data rows, whose city decides which
 * chains may own them. Custom stores then follow the same path from store to city to state to find
 * the region.
 */
import { picture } from "../core/pictures.ts";
import { slug } from "../core/seed.ts";
import { belongsTo, hasList, hasMany, hasOne, type Tables } from "../core/tables.ts";
import { notPeople } from "../story/history.ts";
import { storeCount } from "./places.ts";

/** Suppliers that run campaigns; company 1 is the platform itself. */
const vendors = [
  { name: "Lumora", realm: "lumora", colour: "#e0275a" },
  { name: "Aurik Eletrônicos", realm: "lumora", colour: "#30638e" },
  { name: "Brantel Telecom", realm: "brantel", colour: "#6a4c93" },
  { name: "Vek Eletro", realm: "vek", colour: "#0f8b8d" },
  { name: "Quenby Casa", realm: "quenby", colour: "#d1495b" },
  { name: "Tarvel Móveis", realm: "tarvel", colour: "#3a7d44" },
  { name: "Melvo Alimentos", realm: "melvo_campanhas", colour: "#f2a541" },
  { name: "Grupo Somvi", realm: "somvi", colour: "#007aff" },
  { name: "QZ Energia", realm: "qz", colour: "#e07a1f" },
  // Screens know these two by their companies' ids.
  { name: "Pravela Distribuição", realm: "lumora", colour: "#5b6abf", companyId: 8397 },
  { name: "Orvalho Seguros", realm: "lumora", colour: "#2a9d8f", companyId: 10373 },
  { name: "Vek Trade", realm: "vek_trade", colour: "#0b6e6f" },
];

/**
 * Columns for the report options of company 2 below; key is the heading shown and value the field
 * name.
 */
const ownColumns = [
  { key: "Chave de acesso", value: "accessKey" },
  { key: "Data da nota", value: "invoiceDate" },
];
/**
 * Keyed by company id, not by vendor id: 2 is Aurik Eletrônicos and 3 Brantel Telecom. Other
 * companies get an empty object.
 */
const customOptions: Record<number, object> = {
  2: { reports: { rrp: { columns: ownColumns } } },
  3: { hidePreSaleInfo: true },
};

/** No vendor but the platform has the id of a company, so that one sent for the other is noticed; 95 has budget alerts. */
const vendorId = (i: number) => (i === 0 ? 1 : 94 + i);

/** Shop chains with the states in which they have stores. */
const merchants = [
  { name: "Lojas Tamandi", short: "Tamandi", colour: "#b3202a", states: "SP RJ MG ES PR SC RS GO DF" },
  { name: "Casa Verano", short: "Verano", colour: "#1d6f5f", states: "BA PE CE RN PB PA AM RJ" },
  { name: "Eletro Jurema", short: "Jurema", colour: "#27408b", states: "SP MG BA PE CE DF MT MS" },
  { name: "Magazine Paineira", short: "Paineira", colour: "#8a3ffc", states: "PR SC RS SP" },
  // Founded since CNPJs have letters.
  {
    name: "Aruá Celulares",
    short: "Aruá",
    colour: "#d2691e",
    states: "SP RJ GO MT MS AM PA DF",
    root: "12ABC345",
  },
];
/**
 * Chains take company ids from 21 on, because the vendors' companies use the low numbers up to 12.
 * Merchant 1 is company 21; the vendor list must stay short enough not to reach that.
 */
const merchantCompany = (merchantId: number) => 20 + merchantId;

/** What a vendor may learn of a participant, and what for. */
const shared = [
  ["Nome e CPF", "Para identificar quem participa das campanhas"],
  ["E-mail e celular", "Para avisar sobre metas e prêmios"],
  ["Loja em que trabalha", "Para convidar às campanhas da sua loja"],
  ["Vendas registradas", "Para conferir os pontos de cada venda"],
];

/**
 * The order of the keys is significant: a region's place, counted from 1, is its id as a store
 * category. The spaces between the codes keep a search for two letters from matching across
 * neighbours.
 */
const regions: Record<string, string> = {
  Norte: "AM PA",
  Nordeste: "BA PE CE RN PB",
  "Centro-Oeste": "DF GO MT MS",
  Sudeste: "SP RJ MG ES",
  Sul: "PR SC RS",
};

export default {
  companies: {
    rows({ make }) {
      // Companies 2 and 3 point to consents 1 and 2, so the consent rows must keep the order of
      // those two names. The remainder by 100 keeps large ids in the past: 8397 becomes 97, and
      // -900 + 679 is 221 days ago, where the full id would land far in the future.
      const company = (name: string, colour: string, id: number) => ({
        id,
        name,
        picture: picture("logo", name, colour),
        enabled: true,
        consentId: id === 2 || id === 3 ? id - 1 : null,
        created: make.day(-900 + (id % 100) * 7, "12:00"),
        companyConfig: {
          checklistEnabled: name === "Grupo Somvi",
          requireAddressMessage: null,
          financialEmail: `financeiro@${slug(name, "")}.exemplo.com.br`,
          operationalEmail: `operacao@${slug(name, "")}.exemplo.com.br`,
          customOptions: customOptions[id] ?? {},
        },
      });
      return [
        ...vendors.map(({ name, colour, companyId }, i) => company(name, colour, companyId ?? i + 1)),
        ...merchants.map(({ name, colour }, i) => company(name, colour, merchantCompany(i + 1))),
      ];
    },
    relations: { vendor: hasOne("vendors"), merchant: hasOne("merchants") },
  },

  consents: {
    // The order of the names must match the consentId values in the companies: Aurik first,
    // Brantel second.
    rows: () =>
      ["Aurik Eletrônicos", "Brantel Telecom"].map((name) => ({
        name: `Compartilhamento de dados com ${name}`,
        consentItems: shared.map(([item, description], i) => ({ id: i + 1, name: item, description })),
      })),
    relations: { companies: hasMany("companies"), userConsents: hasMany("user-consents") },
  },

  vendors: {
    // The vendor's own id and its companyId differ on purpose: Aurik, at i = 1, is vendor 95 of
    // company 2. Code that follows a vendor to its company has to go through this row.
    rows: ({ make }) =>
      vendors.map(({ realm, companyId }, i) => ({
        id: vendorId(i),
        companyId: companyId ?? i + 1,
        realm,
        created: make.day(-890 + i * 7, "12:00"),
      })),
    owns: ["company"],
  },

  merchants: {
    // A chain may bring its own CNPJ root, as the one with letters does; the others get eight
    // random digits. The stores read the root from here, so branches of a chain share it.
    rows: ({ make }) =>
      merchants.map(({ name, short, colour, root }, i) => ({
        companyId: merchantCompany(i + 1),
        alternativeName: name,
        shortName: short,
        fantasyName: name,
        cnpjRoot: root ?? make.digits(8),
        color: colour,
        appbarColor: colour,
        validated: i < 4,
        managed: i < 2,
        firstScreen: null,
        lastAwardEditionBy: null,
        createdByUserId: 3,
        created: make.day(-700 + i * 40, "13:30"),
      })),
    relations: { createdByUser: belongsTo("users"), stores: hasMany("stores") },
    owns: ["company"],
  },

  stores: {
    rows({ db, make }) {
      // One counter per chain numbers its branches from 1, which keeps the CNPJs under a shared
      // root apart.
      const branches = merchants.map(() => 0);
      // Contact data rows up to storeCount belong to stores, and a store takes over the id of its
      // row. Rows after that are left for other uses.
      return db
        .rows("contact-data")
        .slice(0, storeCount)
        .map((place) => {
          const city = db.find("cities", place.cityId);
          const { initials } = db.find("states", city.stateId);
          // Every state in which a store can lie needs at least one chain in the merchants list,
          // or the pick below has nothing to choose from.
          const present = merchants.filter(({ states }) => states.includes(initials));
          // Store 1 is fixed to the first chain, whatever its state, and its inputConfig is fixed
          // as well, so that its behaviour does not hang on chance.
          const chain = place.id === 1 ? merchants[0]! : make.pick(present);
          const merchantId = merchants.indexOf(chain) + 1;
          // A central district says little about where a shop is, so the city stands in for it:
          // Tamandi in the Centro of Campinas would be "Tamandi Campinas".
          const name = `${chain.short} ${/^Centro/.test(place.district) ? city.name : place.district}`;
          return {
            id: place.id,
            name: `${name} Comércio Ltda`,
            stateDocument: name,
            cnpj: make.cnpj(db.find("merchants", merchantId).cnpjRoot, ++branches[merchantId - 1]!),
            ddd: city.ddd,
            inputConfig: place.id === 1 ? "IMAGE_KEY" : make.pick(["IMAGE", "IMAGE_KEY", "ONLY_KEY"]),
            merchantId,
            contactDataId: place.id,
            accountId: 1000 + place.id,
            ...notPeople,
            created: make.day(-make.int(60, 800), "12:00"),
          };
        });
    },
    relations: {
      sellers: hasMany("sellers"),
      customStore: hasOne("custom-stores"),
      customStores: hasMany("custom-stores"),
    },
    owns: ["contactData", "customStore"],
  },

  /** The codes that Aurik Eletrônicos gives to the stores. */
  "custom-stores": {
    rows: ({ db }) =>
      db.rows("stores").map((store) => {
        // A store knows only its contact data, so the state is reached by way of the city.
        const city = db.find("cities", db.find("contact-data", store.contactDataId).cityId);
        const { initials } = db.find("states", city.stateId);
        // Counts from 1 to match the ids of store-categories: SP is in Sudeste, at index 3, and
        // gets 4. A state missing from regions would get 0, which is no category.
        const region = Object.values(regions).findIndex((states) => states.includes(initials)) + 1;
        // The key rises by 13 per store, so store 1 has 40223 and store 2 has 40236, and no two
        // stores share one.
        return {
          key: String(40210 + store.id * 13),
          name: store.stateDocument,
          ddd: store.ddd,
          stateInitials: initials,
          companyId: 2,
          storeId: store.id,
          storeCategoryId: region,
          storeCategoryIds: [region],
        };
      }),
    relations: { storeCategories: hasList("store-categories") },
  },
  "store-categories": {
    // Must list the regions in the order of the object, since custom-stores computes these ids
    // from the same positions.
    rows: () => Object.keys(regions).map((name) => ({ name, companyId: 2 })),
  },
} satisfies Tables;
