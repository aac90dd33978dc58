/*
 * Serves the logged user's profile and access, looks up or invites people by CPF, and changes
 * personal data and work places. A change of work place first turns the given stores into rows
 * through resolveStore; then it is applied by placeSeller, recorded as a role request, or both. An
 * invited user is built from several linked rows, with a password still to be chosen.
 */
import type { Database } from "../core/database.ts";
import { fail } from "../core/failure.ts";
import type { Include } from "../core/filter.ts";
import type { Call, Operations } from "../core/operations.ts";
import { requestedStores } from "../data/access.ts";
import { writeDetail } from "../data/users.ts";
import { askToConfirm, hasPassword } from "./login.ts";
import { networkNamed } from "./organisation.ts";

/** What the screens read of the logged user. */
const profile: Include = [
  "account",
  "roles",
  "store",
  "userCards",
  "userRoleRequests",
  "userDocumentValidation",
  { userDetail: "bank", vendors: "company", merchants: "company", storeManager: "account" },
  { contactData: { city: "state" } },
  {
    seller: [
      "realmRoleDetail",
      "userSellerManagers",
      { store: ["customStore", { merchant: "company", contactData: { city: "state" } }] },
    ],
  },
];

export default {
  "GET users/current": ({ user, realm, db, adminLogin }) => {
    if (user.needsNewerApp) {
      fail(426, "Esta versão do aplicativo não é mais aceita. Atualize para continuar.", {
        code: "UPGRADE_NEEDED",
      });
    }
    const [logged] = db.list("users", { where: { id: user.id }, include: profile });
    const notifications = db.list("notifications", {
      where: { userId: user.id, result: null, notificationStatusId: { neq: 1 } },
      include: { notificationBatch: "notificationType" },
    });
    // Counts the managed stores if there are any; an empty list has length 0 and falls through to
    // 1 for a seller, or 0 for a user who is not one.
    const countStores = logged!.seller?.managedStores?.length || Number(Boolean(logged!.seller));
    const vendors = user.isOfficeUser ? logged!.vendors : auditingVendors(db, realm.name);
    return { ...logged, vendors, realm: realm.name, countStores, notifications, adminLogin };
  },
  "GET accounts/my": ({ user, db }) => db.by("accounts", "id", user.accountId),
  "GET access-routes/my": ({ user, db }) => {
    // Joins the routes of all the user's roles in a set, so a route opened by two roles is
    // returned once. A role that cannot be found opens nothing.
    const opened = new Set(user.roleIds.flatMap((id) => db.find("roles", id)?.accessRouteIds ?? []));
    return db.rows("access-routes").filter((route) => opened.has(route.id));
  },

  "POST users/send-verification": ({ user, db, request }) => askToConfirm(db, user, request),
  "POST users/exist": ({ body, db }) => {
    const digits = String(body?.cpf ?? "").replace(/\D/g, "");
    if (!digits) return {};
    // Restores leading zeros lost on the way: "12345678" becomes "00012345678". The username is
    // searched with the same padded digits, which fits invite, where both fields get the CPF.
    const cpf = digits.padStart(11, "0");
    const field = body.field === "username" ? "username" : "cpf";
    const known =
      db.by("users", field, cpf)[0] ?? (body.createIfNotExist ? invite(db, cpf, body) : undefined);
    if (!known) return {};
    const [seller] = db.by("sellers", "userId", known.id);
    // A person without a seller or store still gets an answer; ddd and cnpj are then undefined.
    const { ddd, cnpj } = db.find("stores", seller?.storeId) ?? {};
    return { id: known.id, name: known.name, cpf: known.cpf, seller: seller && { store: { ddd, cnpj } } };
  },
  "POST users/update-data": async ({ body, db, user, request }) => {
    // The password is checked before anything is written, so a wrong one leaves all data as it
    // was.
    if (!(await hasPassword(db, user, body?.password))) {
      fail(422, "A senha está incorreta.", { code: "INVALID_PASSWORD" });
    }
    const cpf = String(body.cpf ?? "").replace(/\D/g, "");
    const mobile = String(body.mobile ?? "").replace(/\D/g, "");
    if (cpf && cpf !== user.cpf && db.by("users", "cpf", cpf).length > 0)
      fail(422, "Este CPF já está cadastrado.");
    // A contact stays verified only if it was so before and has not changed. The CPF can be set
    // only while it is unverified, and counts as verified from then on; otherwise the spread adds
    // nothing and the stored one remains.
    const saved = db.update("users", user.id, {
      email: body.email,
      emailVerified: user.emailVerified && body.email === user.email,
      mobile,
      mobileVerified: user.mobileVerified && mobile === user.mobile,
      ...(!user.cpfVerified && cpf && { cpf, cpfVerified: true }),
      dataConfirmed: true,
    });
    // Looks at the saved row, so a changed address asks for confirmation, and so does an old one
    // that was never confirmed.
    if (!saved.emailVerified) askToConfirm(db, saved, request);
    if (body.mothersName) writeDetail(db, user, { motherName: body.mothersName });
  },
  "POST users/change-preference-award": ({ body, db, user }) => {
    const { preferenceAwardId } = db.update("users", user.id, {
      preferenceAwardId: Number(body?.preferenceAwardId),
    });
    return { preferenceAwardId };
  },

  /** The work place of a user: changed at once, or asked of the manager where the realm has roles. */
  "POST users/store": (call) => {
    const { body, db, user, realm } = call;
    const userId = body?.userId ?? user.id;
    // Only office users may name somebody else; without a userId the change is for the caller.
    if (userId !== user.id && !user.isOfficeUser)
      fail(403, "Você só pode alterar o seu próprio local de trabalho.");
    const stores = (body?.stores ?? []).map((store: any) => resolveStore(call, store));
    if (stores.length === 0) fail(422, "Informe o seu local de trabalho.");
    const { userSellerManagers = [], roleDetail, editReason } = body;
    const storeIds = stores.map(({ id }: { id: number }) => id);
    const byOffice = userId !== user.id;
    // For a change to somebody else, the role is looked up in that user's realm, which can differ
    // from the realm of the call.
    const [ownRealm] = byOffice ? db.by("realms", "name", db.find("users", userId)?.realm) : [realm];
    const role = db.by("realm-role-details", "realmId", ownRealm?.id).find(({ key }) => key === roleDetail);
    // A change waits only if a known role was chosen, the realm uses role input and the caller is
    // not from the office. An unknown roleDetail finds no role, so the change is applied at once
    // and recorded nowhere.
    const waits = role && realm.useRoleInput && !user.isOfficeUser;
    // What the office changes stands in the user's history as a request that it has approved.
    if (role && (waits || byOffice)) {
      // A waiting request has neither manager nor confirmation yet. One made by the office carries
      // both from the start.
      const now = new Date().toISOString();
      db.insert("user-role-requests", {
        userId,
        realmRoleDetailId: role.id,
        ...requestedStores(db, storeIds),
        userSellerManagers,
        editReason,
        managerUserId: waits ? null : user.id,
        confirmedAt: waits ? null : now,
        reprovedAt: null,
        created: now,
      });
    }
    // While a request waits, the seller's row stays untouched, yet the response already names the
    // first of the requested stores.
    if (!waits) placeSeller(db, userId, role, storeIds, userSellerManagers);
    return stores[0];
  },
} satisfies Operations;

/** Without a role the seller keeps the present one. */
export function placeSeller(
  db: Database,
  userId: number,
  role: any,
  storeIds: number[],
  userSellerManagers: unknown[],
) {
  const [seller] = db.by("sellers", "userId", userId);
  // The first store is the main one. Unless the role spans several stores, managedStores is
  // emptied, even if more than one was sent.
  const workPlace = {
    storeId: storeIds[0],
    managedStores: role?.isMultipleStore ? storeIds : [],
    userSellerManagers,
    ...(role && { roleDetail: role.key }),
  };
  // "VENDEDOR" is only the default for a new seller: workPlace is spread after it and brings its
  // own roleDetail when there is a role.
  if (seller) db.update("sellers", seller.id, workPlace);
  else db.insert("sellers", { userId, roleDetail: "VENDEDOR", ...workPlace });
  db.update("users", userId, { needUpdateHierarchy: [] });
}

/** The participants of their realms go through the checklists of the stores. */
const auditingVendors = (db: Database, realm: string) =>
  db
    .list("vendors", { where: { realm }, include: "company" })
    .filter(({ company }) => company.companyConfig?.checklistEnabled);

/** A user who has yet to choose a password. */
export function invite(db: Database, cpf: string, { email, storeId, realm }: any) {
  // The CPF doubles as the username, and a missing realm becomes "lumora".
  const user = db.insert("users", {
    name: "Novo participante",
    cpf,
    username: cpf,
    email: email || null,
    realm: realm ?? "lumora",
    enabled: true,
    isOfficeUser: false,
    isManager: false,
    roleIds: [],
    vendorIds: [],
    merchantIds: [],
    userDetailId: db.insert("user-details", {}).id,
  });
  // The account needs the id of the user, and the user that of the account, so the user is
  // inserted first and linked in a second step.
  db.update("users", user.id, {
    accountId: db.insert("accounts", { userId: user.id, currentBalance: 0 }).id,
  });
  // The credentials share the id of the user; the null password marks that none has been chosen.
  db.insert("credentials", { id: user.id, password: null });
  if (storeId) db.insert("sellers", { userId: user.id, storeId, roleDetail: "VENDEDOR", managedStores: [] });
  return user;
}

/** A store as the screens send it: found, given by its id, or still unknown with the name of its network. */
function resolveStore({ db }: Call, given: any) {
  // A bare id and an object are both accepted. null also has the type "object", hence the optional
  // access.
  const id = typeof given === "object" ? given?.id : given;
  const known = db.find("stores", id);
  if (known) return known;
  // A store is created only if the request sets requiredMerchant and names the network; otherwise
  // an unknown store is an error.
  if (!given?.requiredMerchant || !given.merchant) return fail(422, "Não encontramos a loja informada.");
  const name = String(given.merchant);
  // Drops punctuation but keeps letters, as capitals: "12.abc.345/0001-67" becomes
  // "12ABC345000167".
  const cnpj = String(given.findValue ?? "")
    .toUpperCase()
    .replace(/\W/g, "");
  return db.insert("stores", {
    name,
    stateDocument: name,
    cnpj,
    inputConfig: "IMAGE",
    merchantId: networkNamed(db, name).id,
  });
}
