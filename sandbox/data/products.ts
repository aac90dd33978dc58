/*
 * Builds the goods that vendors sell and the goods that turn up on invoices, and ties the two
 * together. The offers of the catalogue become products; the enabled ones of company 2 are
 * repeated under the makes as known products, and these give the aliases and part of the pending
 * lines. Rows read other tables through db, so categories have to be there before products,
 * products before known products, and those before aliases and lines. Several links are plain
 * positions plus one, which makes the order of the arrays here part of the data.
 */
import { picture } from "../core/pictures.ts";
import { spelled } from "../core/seed.ts";
import { computed, hasMany, type Tables } from "../core/tables.ts";
import { withNumbers } from "../core/typed.ts";
import { notPeople } from "../story/history.ts";

/**
 * Merges an entry into the Records interface of tables.ts, so that the row type is declared beside
 * its rows. The key has to be spelled like the table in the export below.
 */
declare module "../core/tables.ts" {
  interface Records {
    products: Product;
  }
}

export interface Product {
  id: number;
  name: string;
  companyId: number;
  /**
   * Null for an offer whose catalogue entry has no category, so readers must not look the category
   * up unchecked.
   */
  productCategoryId: number | null;
  reward: number;
  minPrice: number;
  maxPrice: number;
  enabled: boolean;
  /**
   * Lets rows carry fields that are not declared, such as picture and created. These are typed
   * any, so the compiler does not catch a misspelled one.
   */
  [field: string]: any;
}

/**
 * The catalogue relies on this order: the reward comes before the two prices, and since all three
 * are numbers a swap would still compile.
 */
type Offer = [name: string, reward: number, minPrice: number, maxPrice: number];

/** What the vendors sell, by company and category; the last one of Aurik has no category. */
const catalogue: [companyId: number, category: string | null, offers: Offer[]][] = [
  [
    2,
    "Smartphones",
    [
      ["Smartphone Aurik Nano 64 GB", 12, 749, 1099],
      ["Smartphone Aurik S12 128 GB", 25, 1299, 1999],
      ["Smartphone Aurik S12 Max 256 GB", 40, 2199, 3299],
      ["Smartphone Aurik Dobra 512 GB", 80, 5499, 7999],
    ],
  ],
  [
    2,
    "TVs",
    [
      ["Smart TV Aurik 43 polegadas", 20, 1699, 2299],
      ["Smart TV Aurik 55 polegadas 4K", 35, 2599, 3599],
      ["Smart TV Aurik 65 polegadas 4K", 50, 3699, 5199],
      ["Smart TV Aurik 75 polegadas 8K", 90, 6999, 9999],
    ],
  ],
  [
    2,
    "Linha branca",
    [
      ["Lavadora Aurik 12 kg", 25, 1799, 2499],
      ["Lavadora e secadora Aurik 11 kg", 45, 3499, 4699],
      ["Geladeira Aurik Frost Free 400 L", 40, 2899, 3899],
      ["Geladeira Aurik Duo 480 L", 60, 4299, 5999],
      ["Fogão Aurik 5 bocas", 15, 999, 1699],
      ["Cooktop Aurik 4 bocas", 10, 499, 899],
      ["Micro-ondas Aurik 30 L", 8, 549, 849],
    ],
  ],
  [
    2,
    "Climatização",
    [
      ["Ar-condicionado Aurik 9.000 BTU", 20, 1599, 2299],
      ["Ar-condicionado Aurik Inverter 12.000 BTU", 35, 2199, 3199],
      ["Ventilador Aurik Turbo", 3, 149, 299],
    ],
  ],
  [
    2,
    "Informática",
    [
      ["Notebook Aurik Leve 14", 35, 2499, 3799],
      ["Notebook Aurik Pro 15", 55, 4299, 6499],
      ["Tablet Aurik Tab 10", 15, 999, 1799],
    ],
  ],
  [
    2,
    "Áudio e acessórios",
    [
      ["Fone de ouvido Aurik Pods", 6, 199, 449],
      ["Caixa de som Aurik Boom", 8, 299, 699],
      ["Relógio Aurik Fit", 7, 349, 899],
    ],
  ],
  [2, null, [["Liquidificador Aurik 900 W", 4, 149, 279]]],
  [
    3,
    "Planos",
    [
      ["Plano Controle 12 GB", 10, 40, 60],
      ["Plano Controle 20 GB", 14, 55, 75],
      ["Plano Pós 40 GB", 25, 100, 140],
      ["Plano Família 100 GB", 40, 180, 260],
      ["Chip pré-pago Brantel", 2, 10, 20],
    ],
  ],
  [
    4,
    "Internet",
    [
      ["Fibra Vek 400 Mega", 20, 90, 120],
      ["Fibra Vek 700 Mega", 30, 120, 160],
    ],
  ],
  [
    5,
    "Casa",
    [
      ["Colchão Quenby casal", 30, 1199, 2499],
      ["Jogo de panelas Quenby", 8, 299, 599],
    ],
  ],
  [
    6,
    "Móveis",
    [
      ["Sofá Tarvel 3 lugares", 40, 1499, 3299],
      ["Guarda-roupa Tarvel 6 portas", 35, 1299, 2599],
    ],
  ],
  [7, "Mercearia", [["Cesta Melvo para imobiliárias", 10, 90, 150]]],
  [
    8,
    "Duas rodas",
    [
      ["Scooter elétrica Somvi Urb", 60, 8990, 11990],
      ["Moto Somvi 160", 90, 14990, 17990],
    ],
  ],
  [
    9,
    "Energia solar",
    [
      ["Painel solar QZ 550 W", 20, 699, 999],
      ["Inversor solar QZ 5 kW", 45, 3499, 4999],
    ],
  ],
];

/** Other makes that turn up on the invoices of the shops. */
const makes = ["Aurik", "Norvea", "Brisma", "Ondara", "Doruma", "Tirval"];

/** Groups of invoice lines, with how many of them nobody has identified yet. */
const aliasGroups: [description: string, kinds: string, pending: number][] = [
  ["Celulares e smartphones", "Smartphone, Celular", 128],
  ["Televisores", "Smart TV, TV", 41],
  ["Linha branca", "Lavadora, Geladeira, Fogão, Cooktop, Micro-ondas", 17],
  ["Climatização", "Ar-condicionado, Ventilador", 6],
  ["Informática", "Notebook, Tablet", 0],
  ["Áudio e acessórios", "Fone, Caixa de som, Relógio", 3],
];

export default {
  "product-categories": {
    // The entry with a null category is dropped, so 14 catalogue entries give 13 categories.
    // Products find their category by name alone, without the company, so a name may stand only
    // once in the whole catalogue.
    rows: () =>
      catalogue
        .filter(([, name]) => name)
        .map(([companyId, name]) => ({ name, companyId, picture: picture("product", name!) })),
  },

  products: {
    rows: ({ db, make }) => {
      // Flattens the catalogue in its written order. The 25 offers of company 2 come first and so
      // take the first places among the products, which known-product-products counts on. A new
      // offer of that company belongs with those entries, ahead of company 3.
      const offers = catalogue.flatMap(([companyId, category, list]) =>
        list.map(([name, reward, minPrice, maxPrice]) => ({
          name,
          picture: picture("product", name),
          companyId,
          productCategoryId: category ? db.by("product-categories", "name", category)[0].id : null,
          reward,
          minPrice,
          maxPrice,
          enabled: true,
          ...notPeople,
          created: make.day(-make.int(40, 300), "12:00"),
        })),
      );
      // Gives each offer of company 2 a disabled predecessor with the same prices, category and
      // picture. Half the reward is rounded up: 25 becomes 13 and 3 becomes 2, so it stays a whole
      // number and never falls to zero. The offsets of 400 to 800 days keep the predecessors older
      // than the current offers, which lie 40 to 300 days back.
      const former = offers
        .filter(({ companyId }) => companyId === 2)
        .map((offer) => ({
          ...offer,
          name: `${offer.name} (linha anterior)`,
          reward: Math.ceil(offer.reward / 2),
          enabled: false,
          created: make.day(-make.int(400, 800), "12:00"),
        }));
      // The former products go last so that they do not shift the positions of the current ones.
      return [...offers, ...former];
    },
    relations: {
      knownProducts: computed("known-products", (product, db) =>
        db
          .by("known-product-products", "productId", product.id)
          .flatMap(({ knownProductId }) => db.find("known-products", knownProductId) ?? []),
      ),
    },
    // The catalogue holds these three as numbers and Product types them so; a further field gets
    // the same treatment only when it is named here.
    beforeSave: (product) => withNumbers(product, "reward", "minPrice", "maxPrice"),
  },

  "known-product-brands": {
    // The position in makes serves as the id of the brand, from 1. Aurik has to stay first,
    // because known-product-products asks for brand 1.
    rows: () => makes.map((name) => ({ name })),
    relations: { knownProducts: hasMany("known-products") },
  },
  "known-products": {
    rows: ({ db, make }) => {
      // Leaves out the disabled predecessors and takes the make out of the name, so that the same
      // name can serve for other brands: "Smart TV Aurik 43 polegadas" becomes "Smart TV 43
      // polegadas".
      const own = db
        .rows("products")
        .filter(({ companyId, enabled }) => companyId === 2 && enabled)
        .map(({ name }) => name.replace(" Aurik", ""));
      // The first make gets the full list, without a draw, because its goods are matched one by
      // one with the products. The other makes each keep a name with a chance of 0.4, so their
      // lists differ in length.
      return makes.flatMap((_, i) =>
        own
          .filter(() => i === 0 || make.chance(0.4))
          .map((name) => ({
            name,
            code: make.digits(6),
            ean: `789${make.digits(10)}`,
            knownProductBrandId: i + 1,
            created: make.day(-make.int(5, 400), "14:00"),
          })),
      );
    },
    relations: {
      knownProductAliases: hasMany("known-product-aliases"),
      knownProductProducts: hasMany("known-product-products"),
      products: computed("products", (known, db) =>
        db
          .by("known-product-products", "knownProductId", known.id)
          .flatMap(({ productId }) => db.find("products", productId) ?? []),
      ),
    },
    owns: ["knownProductProducts"],
  },
  "known-product-products": {
    // Pairs by position: the known products of brand 1 were made from the enabled products of
    // company 2 in the same order, so the first belongs to product 1 and the 25th to product 25.
    // Filtering or sorting either list would link the wrong goods without an error.
    rows: ({ db }) =>
      db
        .by("known-products", "knownProductBrandId", 1)
        .map(({ id }, i) => ({ knownProductId: id, productId: i + 1 })),
  },
  "alias-groups": { rows: () => aliasGroups.map(([description]) => ({ description })) },
  "known-product-aliases": {
    // One alias for each known product. Its pattern joins the first three words with percent
    // signs: "Smartphone Nano 64 GB" gives the words Smartphone, Nano and 64, each as spelled
    // returns it. A shorter name simply gives fewer words.
    rows: ({ db }) =>
      db.rows("known-products").map((known) => {
        // Brand ids start at 1 and the array at 0, hence the subtraction.
        const make = makes[known.knownProductBrandId - 1]!;
        return {
          knownProductId: known.id,
          aliasGroupId: groupOf(known.name),
          priority: 10,
          matchDescription: `%${spelled(known.name).split(" ").slice(0, 3).join("%")}%`,
          noMatchDescription: null,
          matchEan: null,
          matchBrand: make.toUpperCase(),
          noMatchBrand: null,
          matchCode: null,
          minValue: 0,
          maxValue: 0,
        };
      }),
  },

  /** Lines of invoices and sheets that wait for somebody to say what they are. */
  "pending-lines": {
    internal: true,
    // Joins two kinds of line. The first have no alias and number 128 + 41 + 17 + 6 + 0 + 3 = 195,
    // as aliasGroups says; the second carry the id of the alias that fits them.
    rows: ({ db, make }) => [
      ...aliasGroups.flatMap(([, kinds, pending], i) =>
        Array.from({ length: pending }, () => {
          const kind = make.pick(kinds.split(", "));
          // Aurik is left out by the slice, so an unidentified line is of another make or has
          // none.
          const brand = make.pick([...makes.slice(1), "N/A"]);
          const colour = make.pick(["PRETO", "BRANCO", "INOX", "PRATA", "AZUL"]);
          // Brings its own leading space, so that a line without a brand does not end up with two
          // spaces in its description.
          const named = brand === "N/A" ? "" : ` ${brand.toUpperCase()}`;
          return {
            description: `${spelled(kind)}${named} ${make.int(10, 99)}${make.pick(["A", "X", "PRO"])} ${colour}`,
            brand,
            code: make.digits(6),
            ean: make.chance(0.7) ? `789${make.digits(10)}` : null,
            unity: "UN",
            value: make.int(150, 4000) - 0.1,
            type: make.chance(0.8) ? "INVOICE_PRODUCT" : "SHEET_PRODUCT",
            aliasGroupId: i + 1,
            knownProductAliasId: null,
          };
        }),
      ),
      // Those that the rules have recognised, for their previews.
      ...db.rows("known-product-aliases").map(({ id, knownProductId, aliasGroupId, matchBrand }) => {
        // The alias leads back to its known product, whose code and ean are repeated so that the
        // preview agrees with the record.
        const { name, code, ean } = db.find("known-products", knownProductId);
        const line = { description: `${spelled(name)} UN`, brand: matchBrand, code, ean, unity: "UN" };
        return {
          ...line,
          value: make.int(150, 4000),
          type: "INVOICE_PRODUCT",
          aliasGroupId,
          knownProductAliasId: id,
        };
      }),
    ],
  },
} satisfies Tables;

/**
 * Takes the first group with a kind that begins the name, so "Smart TV 43 polegadas" gives 2. When
 * nothing fits, findIndex returns -1, the sum is 0 and the fallback 3 applies, as for
 * "Liquidificador 900 W". The ids are positions in aliasGroups plus one.
 */
const groupOf = (name: string) =>
  aliasGroups.findIndex(([, kinds]) => kinds.split(", ").some((kind) => name.startsWith(kind))) + 1 || 3;
