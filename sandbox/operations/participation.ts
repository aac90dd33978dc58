/*
 * Lets people accept or reject campaign invitations and reports the figures of a participation.
 * Both answers take their campaign ids from idsOf and store them through answer, which keeps one
 * row per person and campaign and then recounts that campaign. The routes with an id load their
 * row through participation, which holds the access check, so a new route of that kind should
 * start there too. Figures are worked out from the stored sales on each request.
 */
import { fail } from "../core/failure.ts";
import { cents } from "../core/ledger.ts";
import type { Call, Operations } from "../core/operations.ts";
import { wallClock } from "../core/seed.ts";
import { progressOf, recount, rewardOf } from "../story/figures.ts";
import { searched } from "../story/history.ts";
import { byBanner, foreseen, invitationsOf, participationsOf } from "../story/view.ts";

export default {
  // An answer to an invitation brings them one by one; the client takes both forms.
  "GET campaign-users/available": (call) => byBanner(participationsOf(call, call.user.id)),
  "GET campaign-users/internal-available": (call) => {
    if (!call.user.isOfficeUser) fail(403, "Esta consulta é restrita ao escritório.");
    return participationsOf(call, Number(call.query.userId));
  },
  "POST campaign-users/accept": (call) => {
    const { body, user } = call;
    // Read once, before any answer is written, so an id that appears twice in the request still
    // passes and simply updates its row the second time.
    const invited = new Set(invitationsOf(call, user).map(({ id }) => id));
    for (const campaignId of idsOf(body?.campaign)) {
      if (!invited.has(campaignId)) fail(422, "Esta campanha não está mais disponível para você.");
      // The null rejectionDate clears the date left by an earlier rejection, since answer may be
      // updating an existing row.
      answer(call, campaignId, {
        campaignUserStatusId: 1,
        campaignUserStatusDetailId: 1,
        agreementDate: new Date().toISOString(),
        rejectionDate: null,
      });
    }
    return participationsOf(call, user.id);
  },
  "POST campaign-users/reject": (call) => {
    const { body, db, user } = call;
    const reason = db.find("campaign-user-status-details", body?.rejectionDetail?.campaignUserStatusDetailId);
    // The chosen detail must belong to status 3, the one stored below. A detail that was not found
    // is undefined and fails the same comparison.
    if (reason?.campaignUserStatusId !== 3) fail(422, "Escolha o motivo da rejeição.");
    for (const campaignId of idsOf(body.campaign)) {
      answer(call, campaignId, {
        campaignUserStatusId: 3,
        campaignUserStatusDetailId: reason.id,
        rejectionDate: new Date().toISOString(),
      });
    }
    return participationsOf(call, user.id);
  },

  "GET campaign-users/:id/participants-count": (call) => {
    const { db } = call;
    return db
      .by("campaign-users", "campaignId", participation(call).campaignId)
      .filter(({ campaignUserStatusId }) => campaignUserStatusId === 1).length;
  },
  "GET campaign-users/:id/resolve-target": (call) => {
    const own = participation(call);
    return progressOf(call.db, own.campaignId)(own);
  },
  "GET campaign-users/:id/resolve-budget": (call) => {
    const { db } = call;
    const { campaignId } = participation(call);
    const campaign = db.find("campaigns", campaignId)!;
    // A campaign in a budget group shares its money, so the sales of the whole group count against
    // the group's budget. Otherwise only its own sales and budget matter.
    const shared = db.find("budget-limit-groups", campaign.budgetLimitGroupId);
    const campaigns = shared ? db.by("campaigns", "budgetLimitGroupId", shared.id) : [campaign];
    const sales = campaigns.flatMap(({ id }) => db.by("sales", "campaignId", id));
    const points = (statuses: number[]) =>
      cents(
        sales
          .filter(({ statusId }) => statuses.includes(statusId))
          .reduce((sum, sale) => sum + rewardOf(db, sale), 0),
      );
    const budget = shared?.budget ?? campaign.budget;
    // With a budget of 1000, status 2 sales worth 700 and status 1 sales worth 400, current is 700
    // and currentProvisioned 1100. It is not sold out, because only current is compared. A budget
    // of 0 is never sold out.
    const current = points([2]);
    return {
      indicatorRenderer: campaign.hasBudget ? (campaign.budgetRenderer ?? "PROGRESS_BAR") : "HIDDEN",
      fromProvisioned: false,
      hideBudget: false,
      title: shared ? "Orçamento do festival" : null,
      description: null,
      budgetType: {
        resume: "Orçamento da campanha",
        description: "Os pontos valem enquanto houver orçamento",
      },
      budgetItems: [
        {
          current,
          currentProvisioned: points([1, 2]),
          target: budget,
          budget,
          isSoldOut: budget > 0 && current >= budget,
        },
      ],
    };
  },
  /** Day by day since the participant has joined. */
  "GET campaign-users/:id/detail": (call) => {
    const { db } = call;
    const own = participation(call);
    const [goal] = progressOf(db, own.campaignId)(own);
    if (!goal || !own.agreementDate) return [];
    const today = wallClock().slice(0, 10);
    const { campaignEnd } = db.find("campaigns", own.campaignId)!;
    const sales = db.by("sales", "campaignUserId", own.id).filter(({ statusId }) => statusId === 2);
    const days = [];
    // The loop has no condition of its own and ends at the return below, once the day passes today
    // or the campaign's end. Days are compared as yyyy-mm-dd text, which sorts by date.
    for (let date = new Date(wallClock(own.agreementDate)); ; date = new Date(date.getTime() + 86_400_000)) {
      const day = date.toISOString().slice(0, 10);
      if (day > today || day > campaignEnd) return days;
      const count = sales.filter(({ saleDate }) => wallClock(saleDate).startsWith(day)).length;
      const achieved = count >= goal.target;
      // With a target of 3 and 2 sales, today is "open" and an earlier day "failed". A third sale
      // makes either "achieved" and brings the reward.
      days.push({
        day: Number(day.slice(8)),
        status: achieved ? "achieved" : day === today ? "open" : "failed",
        validationDaily: { day, count, target: goal.target, reward: achieved ? goal.reward : 0 },
      });
    }
  },
} satisfies Operations;

/** One campaign, or those of a banner. */
function idsOf(campaign: any): number[] {
  // A missing campaign becomes [undefined], which fails the number check and gives 422. An empty
  // campaignIds list passes and leaves nothing to answer.
  const ids = campaign?.campaignIds ?? [campaign?.id];
  return ids.every((id: unknown) => Number(id) > 0) ? ids.map(Number) : fail(422, "Informe a campanha.");
}

/** The first one makes the participation, a later one changes it. */
function answer({ db, user, body }: Call, campaignId: number, given: object) {
  const { id, name } = db.find("campaigns", campaignId) ?? fail(404, "Campanha não encontrada.");
  const known = db.by("campaign-users", "campaignId", id).find(({ userId }) => userId === user.id);
  const { evidenceDetails } = body;
  // An update passes on just the answer and its evidence. In the insert, the answer is spread
  // after the null defaults so that its dates win.
  if (known) db.update("campaign-users", known.id, { ...given, evidenceDetails });
  else
    db.insert("campaign-users", {
      campaignId: id,
      userId: user.id,
      ...searched(user),
      description: name,
      rejectionReason: null,
      rejectionDate: null,
      agreementDate: null,
      isManager: false,
      ...given,
      evidenceDetails,
    });
  // Has to follow the write so that the recount sees this answer.
  recount(db, id);
}

function participation({ db, params, user }: Call) {
  // Negative ids stand for foreseen participations, which are not looked up in the table; only
  // office users reach them.
  if (user.isOfficeUser && Number(params.id) < 0) return foreseen(Number(params.id));
  const found = db.find("campaign-users", params.id) ?? fail(404, "Participação não encontrada.");
  return found.userId === user.id || user.isOfficeUser
    ? found
    : fail(403, "Esta participação é de outra pessoa.");
}
