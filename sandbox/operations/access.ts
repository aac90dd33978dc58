/*
 * Holds the operations around who a person is and what they may see: résumé, contact data, roles,
 * company rights, documents, consents and requests for a position. They read and write the
 * database passed in with the call and break off by throwing through `fail`. The administrative
 * ones call `officeOnly` before they change anything. Bank details and a missing PIS come from a
 * maker seeded with the user's own key or CPF, not from an outside service. An approved position
 * request ends in `placeSeller`, which gets the stores and managers saved with the request.
 */
import type { Database } from "../core/database.ts";
import { fail } from "../core/failure.ts";
import { cents, movements } from "../core/ledger.ts";
import type { Call, Operations } from "../core/operations.ts";
import { createMaker } from "../core/seed.ts";
import { requestedStores } from "../data/access.ts";
import { writeDetail } from "../data/users.ts";
import { date } from "../story/reports.ts";
import { invite, placeSeller } from "./users.ts";

export default {
  "GET users/:id/resume": ({ params, db, request }) => {
    // The nested includes matter: `profileOf` reads city, state, store and merchant straight from
    // this row and does no lookups for them.
    const [user] = db.list("users", {
      where: { id: Number(params.id) },
      include: [
        "userDocumentValidation",
        { contactData: { city: "state" } },
        { seller: { store: ["merchant", { contactData: { city: "state" } }] } },
      ],
    });
    if (!user) return fail(404, "Usuário não encontrado.");
    return {
      // Here every realm is served by the one host.
      profile: { ...profileOf(db, user), realmUrl: new URL(request.url).host },
      financial: { wallets: [walletOf(db, user)] },
      awards: redemptionsOf(db, user.id),
    };
  },
  "POST users/register": ({ body, db, user }) => {
    officeOnly(user);
    // A CPF read as a number has lost its leading zeros, so 1234567890 is padded back to
    // "01234567890" before the search for duplicates.
    const cpf = digitsOf(body?.cpf).padStart(11, "0");
    if (db.by("users", "cpf", cpf).length > 0) fail(422, "Já existe um usuário com este CPF.");
    invite(db, cpf, { realm: body.realm });
  },
  "POST users/contact-data": ({ body, db, user }) => {
    // The row is chosen through the user, so an id in the body is dropped, and so is `city`, which
    // is a joined record.
    const { id: _, city: __, ...address } = body?.data ?? {};
    if (digitsOf(address.postalCode).length !== 8) fail(422, "Informe um CEP válido.");
    const saved = { ...address, postalCode: digitsOf(address.postalCode) };
    if (user.contactDataId) return db.update("contact-data", user.contactDataId, saved);
    const contactData = db.insert("contact-data", saved);
    // Without this link the next save would not find the address and would insert a second one.
    db.update("users", user.id, { contactDataId: contactData.id });
    return contactData;
  },
  "POST users/:id/role/:roleId": ({ params, db, user }) => {
    officeOnly(user);
    const role = db.find("roles", params.roleId) ?? fail(404, "Perfil de acesso não encontrado.");
    // Replaces the whole list, so the user holds exactly one role afterwards.
    db.update("users", params.id!, { roleIds: [role.id] });
  },
  /** Grants the right to see a vendor or a network, or takes it away. */
  "POST users/:id/company/:companyId": ({ params, db, user }) => {
    officeOnly(user);
    const companyId = Number(params.companyId);
    const [vendor] = db.list("vendors", { where: { companyId }, include: "company" });
    const [merchant] = db.list("merchants", { where: { companyId }, include: "company" });
    // A company that is both is treated as a vendor, and `field` below follows the same choice.
    const link = vendor ?? merchant ?? fail(404, "Esta empresa não é fornecedor nem varejo.");
    const field = vendor ? "vendorIds" : "merchantIds";
    const ids = db.find("users", params.id)?.[field] ?? fail(404, "Usuário não encontrado.");
    // The same call grants and withdraws. With vendorIds [4, 7] and link 7 the list becomes [4]
    // and the answer carries `deleted: true`; a second call restores [4, 7] and leaves `deleted`
    // out.
    const deleted = ids.includes(link.id);
    db.update("users", params.id!, {
      [field]: deleted ? ids.filter((id) => id !== link.id) : [...ids, link.id],
    });
    return { ...(vendor ? { vendor } : { merchant }), ...(deleted && { deleted }) };
  },
  "POST user-details/:id/update-data": ({ params, body, db, user }) => {
    officeOnly(user);
    if (!body?.motherName) fail(422, "Informe o nome da mãe.");
    db.update("user-details", params.id!, { motherName: body.motherName });
  },

  /** The registries outside: only the CPF, the telephone and the e-mail of the user have a key. */
  "POST users/get-pix-key-info": ({ body, user }) => {
    const key = String(body?.key ?? "");
    // The mobile number is stored without a country code, so "+55" is put in front before the
    // comparison.
    if (![user.cpf, `+55${user.mobile}`, user.email].includes(key)) fail(404, "Chave Pix não encontrada.");
    const make = createMaker(`pix ${key}`);
    return {
      chave: key,
      bankName: "Banco do Brasil",
      nrAgencia: make.digits(4),
      nrConta: make.digits(6),
      nome: user.name,
    };
  },
  "POST users/request-pis": ({ db, user }) => {
    // A stored PIS wins over a made one. Writing it back means later calls find the same number in
    // the user's details.
    const pis = db.find("user-details", user.userDetailId)?.pis ?? createMaker(`pis ${user.cpf}`).pis();
    writeDetail(db, user, { pis });
    return { pis };
  },
  "POST banks/validate": ({ body, db }) =>
    Boolean(db.find("banks", body?.bankId)) &&
    /^\d{3,5}$/.test(body.agency) &&
    /^\d{4,12}$/.test(body.account),

  "POST users/document-check-quality": ({ body }) => {
    // The limit of 7000 counts base64 characters, which is about 5250 bytes of picture. An absent
    // image counts as empty text and is therefore poor too.
    const { imageBase64 = "", imageType } = body ?? {};
    // Nobody looks at the picture here: a tiny one counts as a poor one.
    return imageBase64.length < 7000
      ? {
          validated: false,
          type: null,
          keys: imageType === "selfie" ? ["poorImage", "containsFace"] : ["poorImage"],
        }
      : { validated: true, type: imageType };
  },
  "POST users/document-validation": ({ body, db, user }) => {
    const { name, motherName, birthdate, cpf } = body?.person ?? {};
    if (![body?.selfie, body?.front, body?.back].every((photo) => photo?.file))
      fail(422, "Envie as três fotos.");
    // Names are compared without accents and case, so "José" matches "JOSE". A mismatch is an
    // ordinary answer with a code, not an error status, and nothing is stored for it.
    if (digitsOf(cpf) !== user.cpf || fold(name) !== fold(user.name))
      return { infoIsValid: false, cod: "DOC-104" };
    // The birth date arrives as dd/mm/yyyy; reversing its parts gives yyyy-mm-dd, the form in
    // which `profileOf` passes it on.
    const validation = db.insert("user-document-validations", {
      name,
      motherName,
      birthDate: String(birthdate).split("/").reverse().join("-"),
      validated: 1,
    });
    db.update("users", user.id, { userDocumentValidationId: validation.id });
    return { infoIsValid: true };
  },

  "POST user-consents": ({ body, db, user }) => {
    // One consent or a list is accepted, and the answer takes the same shape. A consent the user
    // already has is updated, so repeating the call adds no second row.
    const saved = [body].flat().map(({ consentId, enabled = true }: any) => {
      const known = db
        .by("user-consents", "userId", user.id)
        .find((consent) => consent.consentId === consentId);
      return known
        ? db.update("user-consents", known.id, { enabled })
        : db.insert("user-consents", { userId: user.id, consentId, enabled });
    });
    return Array.isArray(body) ? saved : saved[0];
  },

  "POST user-role-requests/user-role-requests": ({ body, db }) => {
    const { userId, roleDetail, stores = [] } = body ?? {};
    // The realm is that of the user named in the body, not of the caller, and the position key is
    // searched within that realm.
    const realm =
      db.by("realms", "name", db.find("users", userId)?.realm)[0] ?? fail(404, "Usuário não encontrado.");
    const role = db.by("realm-role-details", "realmId", realm.id).find(({ key }) => key === roleDetail);
    return db.insert("user-role-requests", {
      userId,
      realmRoleDetailId: role?.id ?? fail(422, "Cargo não encontrado."),
      ...requestedStores(db, stores),
      userSellerManagers: [],
      managerUserId: null,
      confirmedAt: null,
      reprovedAt: null,
    });
  },
  "POST user-role-requests/manage-validation": ({ body, db, user }) => {
    officeOnly(user);
    const now = new Date().toISOString();
    const approved = body?.status === "APPROVE";
    // The requests are looked up before the loop starts, so an unknown id ends the call before
    // anything is written.
    const requests = (body?.ids ?? []).map(
      (id: number) => db.find("user-role-requests", id) ?? fail(404, "Solicitação não encontrada."),
    );
    for (const request of requests) {
      if (request.confirmedAt || request.reprovedAt) fail(422, "Esta solicitação já foi decidida.");
      // Just one of the two dates is set. Both being null is what marks a request as open, and the
      // check above relies on that.
      db.update("user-role-requests", request.id, {
        managerUserId: user.id,
        [approved ? "confirmedAt" : "reprovedAt"]: now,
      });
      const role = db.find("realm-role-details", request.realmRoleDetailId);
      // Approval also places the user as a seller; a rejection changes nothing but the request.
      if (approved) placeSeller(db, request.userId, role, request.stores, request.userSellerManagers);
    }
  },

  "POST roles/update-routes": ({ body, db, user }) => {
    officeOnly(user);
    const { accessRoutes, awardGroups, roleData = {} } = body ?? {};
    const { id, name, description } = roleData;
    // Name, routes and award groups enter the record only when they were sent, so an update
    // without them leaves the stored ones alone.
    const role = {
      ...(name && { name }),
      description,
      ...(accessRoutes && { accessRouteIds: accessRoutes.map((route: { id: number }) => route.id) }),
      ...(awardGroups && { awardGroups }),
    };
    if (!id && !name) fail(422, "Informe o nome do perfil.");
    // With an id the role is updated. A new role starts with an empty route list, which the spread
    // replaces if routes were sent.
    if (id) db.update("roles", id, role);
    else db.insert("roles", { accessRouteIds: [], ...role });
  },
} satisfies Operations;

const digitsOf = (text: unknown) => String(text ?? "").replace(/\D/g, "");
/**
 * NFD splits an accented letter into the letter and its mark, and the marks are then removed: "São
 * João" becomes "sao joao".
 */
const fold = (text: unknown) =>
  String(text ?? "")
    .normalize("NFD")
    .replace(/[\u0300-\u036f]/g, "")
    .toLowerCase();

/**
 * Reads the user without a null check, because calls without a user are stopped before they reach
 * an operation that is not open.
 */
function officeOnly(user: Call["user"]) {
  if (!user.isOfficeUser) fail(403, "Esta operação é da equipe administrativa.");
}

function profileOf(db: Database, user: any) {
  const { id, name, realm, isOfficeUser, created, contactData, seller, userDocumentValidation } = user;
  const store = seller?.store;
  // The first manager among the users is shown as supervisor, whichever store the seller belongs
  // to.
  const supervisor = db.rows("users").find((other) => other.isManager);
  return {
    id,
    name,
    birthDate: userDocumentValidation?.birthDate ?? null,
    created: date(created)!.replaceAll("/", "-"),
    lastAccess: date(new Date().toISOString()),
    address: contactData && {
      address: contactData.address,
      addressNumber: contactData.addressNumber,
      addressDetail: contactData.addressDetail,
      stateInitials: contactData.city.state.initials,
      cityName: contactData.city.name,
      district: contactData.district,
      postalCode: contactData.postalCode,
    },
    cnpj: store?.cnpj ?? null,
    cityName: store?.contactData?.city.name ?? null,
    stateInitial: store?.contactData?.city.state.initials ?? null,
    storeName: store?.name ?? null,
    merchantName: store?.merchant?.alternativeName ?? null,
    merchantSupervisor: store ? { name: supervisor?.name } : null,
    realm,
    isOfficeUser,
  };
}

/**
 * Rewards and exchanges are summed from the transactions, while the balance is read from the
 * account and not worked out from those two totals.
 */
function walletOf(db: Database, user: any) {
  const lines = db.by("transactions", "accountId", user.accountId);
  const total = (operation: number) => {
    // A transaction holds only the id of its type, so the types of the wanted direction, 1 or -1,
    // are collected first and the lines matched against them.
    const types = Object.values(movements).filter((type) => type.operation === operation);
    const own = lines.filter(({ transactionTypeId }) => types.some(({ id }) => id === transactionTypeId));
    return cents(own.reduce((sum, { amount }) => sum + amount, 0));
  };
  const walletConfig = db.by("realms", "name", user.realm)[0]?.config.walletConfig;
  return {
    picture: walletConfig?.walletIcon,
    walletType: walletConfig?.walletName ?? [],
    reward: total(1),
    exchanges: total(-1),
    balance: db.find("accounts", user.accountId)?.currentBalance ?? 0,
  };
}

/** The points of the redemptions, by group of awards. */
function redemptionsOf(db: Database, userId: number) {
  // A Map keeps the order of insertion, so groups appear in the order of their first redemption.
  // Two redemptions of 20 and 30 in one group give a single entry of 50.
  const points = new Map<string, number>();
  const include = ["awardOption", "customExchange"];
  for (const { awardId, awardOption, customExchange } of db.list("award-exchanges", {
    where: { userId },
    include,
  })) {
    const { name } = db.find("award-groups", db.find("awards", awardId)?.awardGroupId);
    points.set(name, cents((points.get(name) ?? 0) + (customExchange ?? awardOption).price));
  }
  return { chartData: [...points].map(([name, y]) => ({ name, y })) };
}
