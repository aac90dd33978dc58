/*
 * Keeps the list of people invited to the stores and derives three views from it. The rows come
 * from the sellers, who have registered, plus some invented people who haven't. The views all read
 * them through invitesOf, which limits them to what a company may see; one view lists them as they
 * are, one sums them up by store and one adds the details of the user.
 */
import type { Database } from "../core/database.ts";
import type { Tables } from "../core/tables.ts";
import { groupBy, yesNo } from "../story/reports.ts";

/** Each network lists its people; some of them have not registered yet. */
interface Invite {
  id: number;
  name: string;
  cpf: string;
  roleDetail: string;
  /**
   * Null as long as the person hasn't registered; the views tell the two states apart by this.
   */
  userId: number | null;
  storeId: number;
  inviteDate: string;
  /**
   * Leaves room for resolved and cnpj, which invitesOf adds.
   */
  [field: string]: any;
}

/** A network sees the people of its stores, a vendor those of all networks. */
export function invitesOf(db: Database, companyId: unknown): Invite[] {
  // A company without a merchant counts as a vendor, and then no invite is left out.
  const [merchant] = db.by("merchants", "companyId", companyId);
  return db.rows("invites").flatMap((invite) => {
    const store = db.find("stores", invite.storeId);
    // For a network, an invite whose store can't be found is dropped too. A vendor still gets it,
    // with a null cnpj.
    if (merchant && store?.merchantId !== merchant.id) return [];
    return [{ ...invite, resolved: invite.userId ? 1 : 0, cnpj: store?.cnpj ?? null }];
  });
}

export default {
  invites: {
    internal: true,
    rows({ db, make }) {
      const sellers = db.rows("sellers");
      const registered = sellers.map(({ userId, storeId, roleDetail }) => {
        const { name, cpf, created } = db.find("users", userId)!;
        return { name, cpf, roleDetail, userId, storeId, inviteDate: created };
      });
      // Every fourth seller lends store and role to an invented person, beginning with the first:
      // ten sellers give three who wait. They end up only in stores that already have a seller.
      const waiting = sellers
        .filter((_, i) => i % 4 === 0)
        .map(({ storeId, roleDetail }) => ({
          name: make.person().name,
          cpf: make.cpf(),
          roleDetail,
          userId: null,
          storeId,
          inviteDate: make.day(-make.int(2, 90), "12:00"),
        }));
      return [...registered, ...waiting];
    },
  },
  "invited-users": {
    parameters: ["companyId"],
    view: ({ db, parameters }) => invitesOf(db, parameters.companyId),
  },
  "reports-controller/invited-user-stores": {
    parameters: ["companyId", "resolved", "roleDetail"],
    view({ db, parameters: { companyId, roleDetail } }) {
      // The role may come as a list under inq, as a single value or not at all. All three become a
      // flat list, and an empty one lets every role through.
      const roles = [roleDetail?.inq ?? roleDetail ?? []].flat();
      const invites = invitesOf(db, companyId).filter(
        (invite) => roles.length === 0 || roles.includes(invite.roleDetail),
      );
      return [...groupBy(invites, ({ storeId }) => storeId)].map(([storeId, own]) => {
        // The first one who is still awaited stands for the store.
        const principal = own.find(({ userId }) => !userId) ?? own[0]!;
        // The store's id must follow the spread, or the invite's id would win. With three invites
        // and one still awaited, the row shows that person's name and cpf and a countUser of 2.
        return {
          ...principal,
          id: storeId,
          storeName: db.find("stores", storeId)?.name ?? null,
          countUser: own.filter(({ userId }) => userId).length,
          cpfPrincipal: principal.cpf,
          isPrincipal: yesNo(principal.userId),
        };
      });
    },
  },
  "report-invites": {
    parameters: ["companyId"],
    view: ({ db, parameters }) =>
      invitesOf(db, parameters.companyId).map((invite) => {
        // Someone who is awaited has no user, so the fields read from it are null and the status
        // follows from the same test.
        const user = db.find("users", invite.userId);
        const [customStore] = db.by("custom-stores", "storeId", invite.storeId);
        return {
          id: invite.id,
          name: invite.name,
          cpf: invite.cpf,
          roleDetail: invite.roleDetail,
          sellerKey: user?.code ?? null,
          email: user?.email ?? null,
          mobile: user?.mobile ?? null,
          cnpj: invite.cnpj,
          store: customStore?.name ?? null,
          status: user ? "Cadastrado" : "Aguardando cadastro",
          inviteDate: invite.inviteDate,
          registerDate: user?.created ?? null,
        };
      }),
  },
} satisfies Tables;
