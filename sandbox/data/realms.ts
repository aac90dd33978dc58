/*
 * Defines the realms, each showing a different mix of settings, and the four roles that every one
 * of them has. A short tuple per realm is widened into a full row: defaults first, then what the
 * tuple says. The settings fall in two places, the record itself and its config, and the tuple
 * keeps them apart. Role details are derived from the finished realm rows, so a new tuple gets its
 * roles without further work.
 */
import { picture } from "../core/pictures.ts";
import type { Tables } from "../core/tables.ts";

/**
 * Pairs the table name realms with its row type. Renaming the table below means renaming this key
 * too.
 */
declare module "../core/tables.ts" {
  interface Records {
    realms: Realm;
  }
}

export interface Realm {
  id: number;
  /** The key of the realm. */
  name: string;
  /**
   * The name for display; the logo picture is also made from it, so changing it changes what
   * picture is asked for.
   */
  appName: string;
  /** What the page reads of its realm beside the record itself. */
  config: { customFlags: Record<string, any>; contactEmail?: string; [member: string]: any };
  /**
   * Admits the fields that only some realms set on the record, such as companyConsent and
   * chooseWorkplaceMode.
   */
  [field: string]: any;
}

/**
 * Shared by the realms that spread it. It is spread first there, so a key written after it wins.
 */
const help = {
  faqUrl: "/sandbox/hc/pt-br",
  termsOfUse: "/sandbox/terms",
  privacyUrl: "/sandbox/privacy",
  contactEmail: "atendimento@exemplo.com.br",
};

/**
 * The order of the four forms matters: short singular, short plural, singular, plural, as in lum,
 * lums, Lumo, Lumos. The icon is made from the long plural.
 */
const points = (shortOne: string, short: string, one: string, many: string) => ({
  walletName: [shortOne, short, one, many],
  walletIcon: picture("coin", many),
});

/** Every flag that is on or off. `onlyAwards` has a realm of its own: it would hide what the others do. */
const everyFlag = {
  usePix: true,
  hideStore: true,
  storeOwner: true,
  displayBannerInCampaignList: true,
  notRejectableCampaigns: true,
  requireAddress: true,
  requirePis: true,
  canInputCpf: true,
  useComplementaryData: true,
  showPisField: true,
  showAdmissionDateField: true,
  showWorkingHoursField: true,
  checkBankAccountModality: true,
  mobileOnPrizeRedemption: true,
  hideSaleReward: true,
};

/**
 * The third member goes into config and the fourth onto the record. Leaving out config is not the
 * same as giving an empty one: "simples" ends up with nothing but empty customFlags, while
 * "tarvel" with its empty object also gets a logo and the default confirmation method. Consent
 * stands in both members for the realms that use it, so a change to one does not reach the other.
 */
const realms: [name: string, appName: string, config?: Record<string, any>, record?: Record<string, any>][] =
  [
    [
      "lumora",
      "Lumora",
      {
        ...help,
        walletConfig: points("lum", "lums", "Lumo", "Lumos"),
        walletQuotation: 1,
        confirmationMethod: "EMAIL",
        useBankAccount: true,
        useSmsContact: true,
        useConsent: true,
        customFlags: { usePix: true, showPisField: true, whatsAppNumber: "11900000000" },
      },
      { useConsent: true, companyConsent: [2] },
    ],
    // Sets nothing at all.
    ["simples", "Simples"],
    [
      "vitrine",
      "Vitrine",
      {
        ...help,
        walletConfig: points("brilho", "brilhos", "Brilho", "Brilhos"),
        useScore: true,
        confirmationMethod: "SMS",
        useBankAccount: true,
        useSmsContact: true,
        useConsent: true,
        customFlags: {
          ...everyFlag,
          loginPrefixDrawer: "Usuário",
          workplaceLabel: "Código do ponto de venda",
          whatsAppNumber: "11900000000",
        },
      },
      {
        useRoleInput: true,
        useConsent: true,
        companyConsent: [2, 3],
        disableAddressInput: true,
        useFixAward: true,
      },
    ],
    ["premios", "Clube de Prêmios", { customFlags: { onlyAwards: true } }],
    [
      "pontua",
      "Pontua",
      {
        useScore: true,
        walletConfig: points("pt", "pts", "Ponto", "Pontos"),
        walletQuotation: 2,
        customFlags: { usePix: true },
      },
    ],
    [
      "codigo",
      "Time de Vendas",
      // The accounts log in with 101, 102 and so on; the "1" is a pattern like the others.
      { customFlags: { loginLabel: "Código do vendedor", loginMask: ["1", "\\d", "\\d"] } },
    ],
    [
      "vek",
      "Vek Premia",
      { contactEmail: "contato@vek.exemplo.com.br" },
      { chooseWorkplaceMode: "ONLY_CNPJ" },
    ],
    ["vek_trade", "Vek Trade", {}, { chooseWorkplaceMode: "ONLY_KEY" }],
    ["vekpv", "Vek Pós-Venda", { customFlags: { chatUrl: "/sandbox/chat" } }],
    [
      "brantel",
      "Brantel Vantagens",
      { useScore: true, useConsent: true },
      { useRoleInput: true, useConsent: true, companyConsent: [2, 3] },
    ],
    ["melvo_campanhas", "Melvo Campanhas", { customFlags: { canInputCpf: true } }],
    ["quenby", "Clube Quenby", { confirmationMethod: "EMAIL", customFlags: { requirePis: true } }],
    ["tarvel", "Tarvel Reconhece", {}],
    ["qz", "QZ Parceiros", { customFlags: { storeOwner: true } }],
    ["somvi", "Somvi em Campo", {}],
    // Asks for everything that can stand before a redemption.
    [
      "seguro",
      "Resgate Seguro",
      {
        confirmationMethod: "EMAIL",
        useBankAccount: true,
        customFlags: {
          usePix: true,
          displayBannerInCampaignList: true,
          requireAddress: true,
          useComplementaryData: true,
          mobileOnPrizeRedemption: true,
        },
      },
    ],
  ];

export default {
  realms: {
    // The order of the spreads decides who wins. Record follows matchUrl and could replace it, but
    // config comes after record. Within config the realm's own values come last, so "quenby" has
    // EMAIL instead of DISABLED, and its customFlags replace the empty object as a whole. The host
    // takes hyphens for underscores, turning "vek_trade" into "vek-trade", while name, the key,
    // keeps the underscore.
    rows: () =>
      realms.map(([name, appName, config, record]) => ({
        name,
        appName,
        matchUrl: `${name.replace(/_/g, "-")}.exemplo.com.br`,
        ...record,
        config: {
          ...(config && {
            // The platform's own realm shows the logo that the application brings.
            remoteLogo: name === "lumora" ? undefined : `/s3/img/${picture("logo", appName)}`,
            confirmationMethod: "DISABLED",
          }),
          customFlags: {},
          ...config,
        },
      })),
  },
  "realm-role-details": {
    // Reads the stored realms because it needs their ids; 16 realms give 64 rows. Levels rise from
    // 1 to 4, and from level 3 on a role covers several stores. The sale reports compare a role
    // detail with the text VENDEDOR, so that key cannot be changed here alone.
    rows: ({ db }) =>
      db.rows("realms").flatMap(({ id: realmId }) => [
        { realmId, key: "VENDEDOR", name: "Vendedor", level: 1, isMultipleStore: false },
        { realmId, key: "GERENTE", name: "Gerente de loja", level: 2, isMultipleStore: false },
        { realmId, key: "SUPERVISOR", name: "Supervisor regional", level: 3, isMultipleStore: true },
        { realmId, key: "DIRETOR", name: "Diretor comercial", level: 4, isMultipleStore: true },
      ]),
  },
} satisfies Tables;
