/*
 * Fills the tables around people: users, their sellers' records, personal details, points accounts
 * and credentials. The function user lays special cases over drawn values, and the other tables
 * then read the finished users from the database, so a change there reaches them too. Accounts and
 * details share the user's id, which is how the rows find each other. Two hooks check what is
 * saved: one refuses an e-mail that is already taken, the other turns PIX data from text into a
 * record. Several people are singled out by fixed ids, which have to stay in step with the order
 * of the accounts list and with userCount.
 */
import type { Database } from "../core/database.ts";
import { fail } from "../core/failure.ts";
import { cpf, type Maker, slug } from "../core/seed.ts";
import { belongsTo, computed, hasList, hasMany, hasOne, type Tables } from "../core/tables.ts";
import { homeAddressOf, homeStoreOf, userCount } from "./places.ts";

/**
 * Interface merging adds the users entry to Records in the tables module, which ties that table's
 * name to the User type.
 */
declare module "../core/tables.ts" {
  interface Records {
    users: User;
  }
}

/**
 * A user row. Fields that the code here relies on are typed, and the index signature at the end
 * admits the rest.
 */
export interface User {
  id: number;
  name: string;
  /**
   * Typed as a string for convenience, although the newest user's row holds null here.
   */
  cpf: string;
  /**
   * Left empty by the function user and filled by the table's rows with the CPF.
   */
  username: string;
  email: string | null;
  mobile: string | null;
  realm: string;
  enabled: boolean;
  isOfficeUser: boolean;
  isManager: boolean;
  roleIds: number[];
  vendorIds: number[];
  merchantIds: number[];
  /**
   * Null for people who have no points account; they get no row in sellers or accounts either.
   */
  accountId: number | null;
  /**
   * Null until details are linked to the user; writeDetail sets it on the first write.
   */
  userDetailId: number | null;
  /**
   * Reads of fields not named above yield any, so the compiler does not catch a misspelt name.
   */
  [field: string]: any;
}

/**
 * Spread over a user after the ids are set, so that office people lose the account and the contact
 * data they would otherwise get.
 */
const office = { isOfficeUser: true, accountId: null, contactDataId: null };

/** The people that the README names, in the order of their CPFs. */
const accounts: Partial<User>[] = [
  { name: "Marina Duarte Alves", gender: "F", customFlags: { visibleRVV: true } },
  {
    name: "Rogério Nogueira Lima",
    gender: "M",
    isManager: true,
    dataConfirmed: null,
    customFlags: { manageStore: true },
    storeManagerId: 1,
  },
  {
    name: "Helena Magalhães Rocha",
    gender: "F",
    ...office,
    roleIds: [1],
    customFlags: { merchantAwardEnabler: true },
    vendorIds: [95, 96, 103, 1, 97, 105, 98, 102, 104],
    merchantIds: [1],
  },
  { name: "Caio Teixeira Ramos", gender: "M", ...office, roleIds: [2], vendorIds: [95] },
  { name: "Patrícia Moura Siqueira", gender: "F", ...office, roleIds: [9], merchantIds: [1] },
  { name: "Lucas Andrade Pinto", gender: "M", contactDataId: null },
  {
    name: "Bianca Farias Melo",
    gender: "F",
    dataConfirmed: false,
    emailVerified: false,
    mobileVerified: false,
  },
  { name: "Edson Barros Xavier", gender: "M", enabled: false },
  { name: "Júlia Rezende Castro", gender: "F", needsNewerApp: true },
];
/**
 * Joined with the e-mail and name of user 1 to form that user's PIX record.
 */
const pixAccount = { bankName: "Nubank", nrAgencia: "0001", nrConta: "4821937" };
/**
 * Position in accounts counted from 1, here Lucas. The sellers table leaves him out, and his
 * details lack the fields of noComplement, but he keeps his points account.
 */
const withoutStore = 6;
/**
 * Also a position in accounts, here Bianca; her credentials row holds null as the password.
 */
export const withoutPassword = 7;
/** A seller who has yet to confirm the e-mail and the CPF, and to name the managers anew. */
const withOpenTasks = 10;
/**
 * Laid over the drawn values of user 10, who has no entry in accounts, so the open tasks do not
 * depend on chance.
 */
const openTasks = { needUpdateHierarchy: [2], cpfVerified: false, emailVerified: false, dataConfirmed: true };
const noComplement = { educationLevel: null, nationalId: null, workPassport: null, workStartDate: null };

/** Of the office, and on a phone a seller; a CPF that begins with 0 gets values in other forms. */
const bareValues = {
  id: 11,
  name: "Otávio Sampaio Reis",
  gender: "M",
  email: "otavio.reis@exemplo.com.br",
  cpf: "01234567890",
  isOfficeUser: true,
  roleIds: [1],
  vendorIds: [95, 96, 97, 1],
  merchantIds: [1],
};

/** People of the office who are offered fewer reports than the master account. */
const reportReaders: Record<number, Partial<User>> = {
  153: { roleIds: [2], vendorIds: [97, 96] },
  154: { roleIds: [9], vendorIds: [97] },
};

/** A seller and a supervisor whom their networks have entered: the backend knows little more than their CPFs. */
const barelyKnown = [14, 148];
/**
 * Spread last in user, so these gaps win over drawn values. The empty userDetailId sends
 * writeDetail down its inserting branch.
 */
const gaps = {
  email: null,
  emailVerified: false,
  mobile: null,
  mobileVerified: false,
  dataConfirmed: false,
  contactDataId: null,
  userDetailId: null,
};

/** The others: sellers, then managers, then people of the office. */
const isManager = (id: number) => id > userCount - 20 && id <= userCount - 8;
/**
 * The last eight ids belong to the office, and the twelve before them to managers: were userCount
 * 160, managers would be 141 to 152 and office 153 to 160. The fixed ids in reportReaders and
 * barelyKnown have to be moved along when userCount changes.
 */
const isOffice = (id: number) => id > userCount - 8;
/**
 * One of six choices for the realm, so a drawn user lands in a vek realm about once in six; id 12
 * would get "vek_trade", id 13 "vek".
 */
const vekRealm = (id: number) => (id % 3 === 0 ? "vek_trade" : "vek");

/**
 * Draws one person and then overrides the draw by id. Ids 1 to 9 take their name and fixed traits
 * from accounts.
 */
function user(id: number, make: Maker): User {
  const { name, gender } = make.person();
  const account = accounts[id - 1];
  const fullName = account?.name ?? name;
  // The e-mail uses the first and last part of the slug. People without an entry in accounts also
  // get their id appended, which keeps addresses apart when names repeat.
  const [first, ...others] = slug(fullName).split(".");
  // Later spreads win, so their order matters. The isOfficeUser line stands before the account,
  // otherwise Helena's true would be overwritten with false. The number handed to cpf is 100000001
  // for id 1 and 164583124 for id 12; it keeps nine digits up to id 167, while id 168 would reach
  // ten.
  return {
    id,
    name: fullName,
    cpf: cpf(String(100_000_000 + id * (account ? 1 : 5_381_927))),
    username: "",
    /** The identifier in the realm that has short ones. */
    code: String(100 + id),
    email: `${first}.${others.at(-1)}${account ? "" : id}@exemplo.com.br`,
    mobile: make.mobile(id < 3 ? "11" : make.pick(["11", "21", "31", "41", "51", "71", "81"])),
    gender,
    realm: account ? "lumora" : make.pick(["lumora", "lumora", "lumora", "lumora", "brantel", vekRealm(id)]),
    legacyId: 70_000 + id,
    picture: null,
    enabled: true,
    isManager: isManager(id),
    invalid: !account && make.chance(0.1),
    cpfVerified: true,
    emailVerified: account !== undefined || make.chance(0.8),
    mobileVerified: account !== undefined || make.chance(0.8),
    dataConfirmed: account !== undefined || make.chance(0.8),
    created: make.day(-make.int(30, 700), "15:20"),
    userResume: {
      userScore: {
        score: make.int(35, 98),
        recencyCategory: "ABCD"[id % 4],
        frequencyCategory: "BACD"[id % 3],
        valueCategory: "CADB"[id % 4],
      },
    },
    accountId: id,
    userDetailId: id,
    contactDataId: account || make.chance(0.9) ? homeAddressOf(id) : null,
    userDocumentValidationId: id === 1 ? 1 : null,
    preferenceAwardId: null,
    scheduledPix: id === 1 ? make.day(6) : null,
    storeManagerId: null,
    salesManager: id === 2 ? { id: 1 } : null,
    needUpdateHierarchy: [],
    customFlags: null,
    vendorIds: [],
    merchantIds: [],
    roleIds: [],
    ...(isOffice(id)
      ? { ...office, roleIds: [make.pick([2, 3, 4, 5, 6])], vendorIds: [make.pick([1, 95, 96, 97])] }
      : {}),
    isOfficeUser: isOffice(id),
    ...account,
    ...(id === withOpenTasks && openTasks),
    ...(id === bareValues.id && bareValues),
    ...reportReaders[id],
    ...(barelyKnown.includes(id) && gaps),
  };
}

export default {
  users: {
    // Ids count from 1, so index 0 becomes user 1, the first entry of accounts.
    rows: ({ make }) =>
      Array.from({ length: userCount }, (_, i) => {
        // The username is read from the finished record, after special CPFs such as that of user
        // 11 are in place. It also keeps the newest user's number, although the cpf field itself
        // becomes null.
        const made = user(i + 1, make);
        // The newest user was entered without a CPF.
        return { ...made, username: made.cpf, ...(made.id === userCount && { cpf: null as never }) };
      }),
    relations: {
      seller: hasOne("sellers"),
      /** A manager's own store. */
      store: computed("stores", (user, db) =>
        user.isManager ? db.find("stores", db.by("sellers", "userId", user.id)[0]?.storeId) : null,
      ),
      storeManager: belongsTo("stores"),
      vendors: hasList("vendors"),
      merchants: hasList("merchants"),
      roles: hasList("roles"),
      userCards: hasMany("user-cards"),
      userRoleRequests: hasMany("user-role-requests"),
      notifications: hasMany("notifications"),
    },
    // An e-mail counts as taken when a user with another id has it. The save fails only if the
    // address differs from the stored one, so a user who already shares an address can still
    // change other fields. An empty or null e-mail skips the lookup.
    beforeSave(user, stored, db) {
      const taken = user.email && db.by("users", "email", user.email).some((other) => other.id !== user.id);
      if (taken && user.email !== stored?.email) {
        fail(422, "Este e-mail já está em uso por outro usuário.", { code: "ER_DUP_ENTRY" });
      }
    },
  },
  "users/admin": { of: "users" },

  sellers: {
    // Having an account decides who gets a row: most office people drop out, but user 11 stays,
    // since bareValues sets isOfficeUser and leaves the accountId alone.
    rows: ({ db, make }) =>
      db
        .rows("users")
        .filter((user) => user.accountId && user.id !== withoutStore)
        .map((user) => {
          // A manager's list begins with this store and takes the next two ids, so store 4 would
          // give 4, 5 and 6.
          const storeId = homeStoreOf(user.id);
          return {
            userId: user.id,
            storeId,
            roleDetail: user.isManager ? make.pick(["GERENTE", "SUPERVISOR"]) : "VENDEDOR",
            managedStores: user.isManager ? [...new Set([storeId, storeId + 1, storeId + 2])] : [],
            blockStoreChange: user.id === withOpenTasks,
            blockValidation: false,
            blockPaymentValidation: false,
            ...(barelyKnown.includes(user.id) && { managedStores: null }),
          };
        }),
    relations: {
      realmRoleDetail: computed("realm-role-details", (seller, db) => {
        // Role keys are looked up within the realm of the seller's user. The optional chaining
        // lets a missing user or realm reach the next lookup as undefined instead of throwing
        // here.
        const realm = db.by("realms", "name", db.find("users", seller.userId)?.realm)[0];
        return db
          .by("realm-role-details", "realmId", realm?.id)
          .find((role) => role.key === seller.roleDetail);
      }),
      userSellerManagers: hasMany("user-seller-managers"),
    },
    owns: ["userSellerManagers"],
  },
  "user-seller-managers": {},

  "user-details": {
    // Each detail takes the id of its user, matching the userDetailId that the function user hands
    // out. User 1 is sure to have a PIS and is the one with PIX data; for others the PIS depends
    // on chance.
    rows: ({ db, make }) =>
      db.rows("users").map((user) => ({
        id: user.id,
        motherName: make.woman(),
        fatherName: make.chance(0.8) ? make.man() : "Não possui",
        gender: user.gender,
        maritalStatus: make.pick(["Solteiro", "Casado", "Divorciado", "Uniao estavel"]),
        educationLevel: "Ensino médio completo (antigo 2º grau, secundário ou colegial)",
        nationality: make.pick(["São Paulo", "Recife", "Curitiba", "Salvador"]),
        nationalId: make.digits(9),
        nationalIdIssuer: "SSP",
        nationalIdState: "SP",
        nationalIssuer: "SSP",
        nationalDate: "2012-05-14",
        workPassport: make.digits(7),
        workPassportSerie: make.digits(4),
        workPassportState: "SP",
        workStartDate: make.day(-900),
        admissionDate: make.day(-900),
        workingHours: "44",
        pis: user.id === 1 || make.chance(0.7) ? make.pis() : null,
        bankId: make.int(1, 10),
        agency: make.digits(4),
        agencyDigit: "",
        account: make.digits(6),
        accountDigit: make.digits(1),
        accountType: "CONTA_CORRENTE",
        accountModality: "CPF",
        pixData: user.id === 1 ? { chave: user.email, nome: user.name, ...pixAccount } : null,
        allowSendEmail: true,
        allowSendPush: true,
        allowSendSms: false,
        notificationToken: make.chance(0.8) ? `sandbox-${user.id}` : null,
        ...(user.id === withoutStore && noComplement),
      })),
    /** The chosen PIX key is written as a text and read as a record. */
    beforeSave: (detail) => ({
      ...detail,
      pixData: typeof detail.pixData === "string" ? parse(detail.pixData) : detail.pixData,
    }),
  },
  "user-document-validations": {
    // The mother's name is copied from the details of user 1, so that the validation agrees with
    // them.
    rows: ({ db }) => [
      {
        name: db.find("users", 1)?.name,
        birthDate: "1993-08-21",
        motherName: db.find("user-details", 1).motherName,
        validated: 1,
      },
    ],
  },
  banks: {
    // Rows have no id of their own here. The bankId in user-details is drawn from 1 to 10 and so
    // refers to a place among these ten, not to a bank code; keep the two in step when adding a
    // bank.
    rows: () =>
      [
        [1, "Banco do Brasil"],
        [33, "Santander"],
        [77, "Inter"],
        [104, "Caixa Econômica Federal"],
        [237, "Bradesco"],
        [260, "Nubank"],
        [336, "C6 Bank"],
        [341, "Itaú"],
        [748, "Sicredi"],
        [756, "Sicoob"],
      ].map(([code, name]) => ({ code, name })),
  },

  /** Points accounts; those of the stores have the id of the store and 1000. */
  accounts: {
    // A user's account has the user's own id, and a store's account takes the accountId from the
    // store. Each row fills either userId or storeId and leaves the other null. User 1 has a fixed
    // balance of 1840, which does not vary with the draw.
    rows: ({ db, make }) => [
      ...db
        .rows("users")
        .filter((user) => user.accountId)
        .map((user) => ({
          id: user.accountId,
          userId: user.id,
          storeId: null,
          currentBalance: user.id === 1 ? 1840 : make.int(300, 4000),
        })),
      ...db.rows("stores").map((store) => ({
        id: store.accountId,
        userId: null,
        storeId: store.id,
        currentBalance: make.int(0, 9000),
      })),
    ],
  },

  "user-role-requests": { relations: { managerUser: belongsTo("users") } },
  "user-consents": {},
  "user-cards": {},
  notifications: {},

  /** What logins need to remember. */
  credentials: {
    internal: true,
    // The constant initialPassword is declared further down; that works because this function runs
    // after the module has loaded.
    rows: ({ db }) =>
      db.rows("users").map(({ id }) => ({ id, password: id === withoutPassword ? null : initialPassword })),
  },
  "login-codes": { internal: true },
} satisfies Tables;

/** What the backend itself learns of a user; of some there are no details yet. */
export function writeDetail(db: Database, { id, userDetailId }: User, fields: object) {
  // Without details, a new row is inserted first, because its id is what the user must then point
  // to. Pass the current user: an outdated record whose userDetailId is still null would insert a
  // second row.
  if (userDetailId) db.update("user-details", userDetailId, fields);
  else db.update("users", id, { userDetailId: db.insert("user-details", fields).id });
}

/** The SHA-256 of "lumora123". */
const initialPassword = "fe81c728260fba2bb9f94d0ea62c172300eb2fb9d96c7cca07bf236c4c5ee310";

/**
 * Called by beforeSave for text only; records and null are stored as they come.
 */
function parse(text: string) {
  try {
    return JSON.parse(text);
  } catch {
    // A syntax error in the client's text becomes a 422 with a readable message.
    return fail(422, "A chave PIX enviada não é válida.");
  }
}
