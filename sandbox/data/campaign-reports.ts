/*
 * Answers four campaign reports by joining campaigns with people, participations, quiz tries and
 * sales. Participants and absentees are two sides of one question: the first lists those whose
 * participation is active, the second the invited sellers for whom it is not. The report of
 * acceptances reuses the participants and narrows them by date, while the campaign summary counts
 * sales instead of people. Nothing is stored or changed here; each call computes its rows anew.
 */
import type { Database } from "../core/database.ts";
import type { Row } from "../core/filter.ts";
import type { Tables } from "../core/tables.ts";
import { peopleOf, salesOf, seenAs } from "../story/facts.ts";
import { searched } from "../story/history.ts";
import { date, groupBy, isWithin, sum } from "../story/reports.ts";
import { audienceTest } from "./targets.ts";

/** The participants of one campaign, or of all that run in a period. */
function participantRows(db: Database, { campaignId, companyId, dateStart, dateEnd }: Row): Row[] {
  const company = seenAs(companyId);
  // With a campaign given, people are asked for as company 1 and narrowed further down, where the
  // campaign's owner may also see participants from other companies' shops. The map saves a search
  // for each participation.
  const people = new Map(peopleOf(db, campaignId ? 1 : companyId).map((person) => [person.user.id, person]));
  // An unknown campaign gives an empty report, since filter(Boolean) drops the undefined. Without
  // an id, a campaign counts when it overlaps the period, even if it began earlier or ends later.
  const campaigns = campaignId
    ? [db.find("campaigns", campaignId)!].filter(Boolean)
    : db
        .rows("campaigns")
        .filter(({ campaignStart, campaignEnd }) => campaignStart <= dateEnd && campaignEnd >= dateStart);
  return campaigns.flatMap((campaign) => {
    const isQuiz = db.by("quizzes", "campaignId", campaign.id).length > 0;
    return db.by("campaign-users", "campaignId", campaign.id).flatMap((participation) => {
      const person = people.get(participation.userId);
      // Status 1 is an active participation; people who left or refused are dropped, as are those
      // not in the map.
      if (!person || participation.campaignUserStatusId !== 1) return [];
      // A row is visible to company 1, to the company that owns the campaign and to the company of
      // the participant's merchant. Company 2 thus sees its own people in a campaign of company 3,
      // but not the rest.
      if (![1, campaign.companyId, person.place?.merchant?.companyId].includes(company)) return [];
      const { user, place } = person;
      const tries = db.by("quiz-tries", "campaignUserId", participation.id);
      // toSorted() leaves the original array alone and keeps the order of equals, so the first of
      // several equally good tries counts. Without tries this is undefined.
      const best = tries.toSorted((a, b) => b.correctCount - a.correctCount)[0];
      // For a quiz, eligible is replaced by the result of the best try. People without tries get
      // null rather than 0, and 7 right answers of 9 give a nota of 78.
      return [
        {
          ...participation,
          ...(isQuiz && { eligible: best?.approved ?? null }),
          ...searched(user),
          campaignName: campaign.name,
          user: user.name,
          cpf: user.cpf,
          username: user.username,
          store: place?.store.stateDocument ?? null,
          cnpj: place?.store.cnpj ?? null,
          storeKey: place?.code ?? null,
          regional: place?.region ?? null,
          regionalQuenby: place?.regional ?? null,
          uf: place?.uf ?? null,
          attempts: tries.length || null,
          totalCount: best?.totalCount ?? null,
          correctCount: best?.correctCount ?? null,
          nota: best ? Math.round((100 * best.correctCount) / best.totalCount) : null,
          award: best?.reward ?? null,
        },
      ];
    });
  });
}

/** Who is invited to a campaign, but does not take part. */
function absentRows(db: Database, { campaignId }: Row): Row[] {
  const campaign = db.find("campaigns", campaignId);
  if (!campaign) return [];
  // Built once for the campaign and then applied to each person.
  const isInvited = audienceTest(db, campaign.audienceId);
  // Keyed by user, so if someone had two participations the later one would count.
  const answers = new Map(
    db
      .list("campaign-users", {
        where: { campaignId: campaign.id },
        include: ["campaignUserStatus", "campaignUserStatusDetail"],
      })
      .map((answer) => [answer.userId, answer]),
  );
  // Someone who never answered has no entry, and undefined also differs from 1, so both the silent
  // and those who refused are listed.
  return peopleOf(db)
    .filter(
      ({ user, seller }) => seller && answers.get(user.id)?.campaignUserStatusId !== 1 && isInvited(user),
    )
    .map(({ user, place }) => {
      // Tells the two cases apart for the client: campaignUsers is empty for those who never
      // answered.
      const answer = answers.get(user.id);
      const customStore = { key: place?.code, storeCategories: [{ name: place?.region }] };
      return {
        id: user.id,
        name: user.name,
        cpf: user.cpf,
        username: user.username,
        clientCpf: user.cpf,
        sellerCpf: user.cpf,
        seller: { store: { name: place?.store.stateDocument, cnpj: place?.store.cnpj, customStore } },
        campaignUsers: answer ? [answer] : [],
        created: user.created,
      };
    });
}

/**
 * The parameters arrive with start and end exchanged, so they are renamed here. Without the
 * renaming the period test below would compare the wrong ends.
 */
function campaignRows(db: Database, { companyId, campaignStart: end, campaignEnd: start }: Row): Row[] {
  const facts = groupBy(salesOf(db, { companyId }), ({ campaign }) => campaign.id);
  // A missing company counts as 1, which sees all campaigns. Others see their own campaigns and
  // those in which salesOf() finds sales for them.
  return db
    .list("campaigns", { include: "campaignType" })
    .filter((campaign) => [1, campaign.companyId].includes(Number(companyId) || 1) || facts.has(campaign.id))
    .filter((campaign) => campaign.campaignStart <= end && campaign.campaignEnd >= start)
    .map((campaign) => {
      const own = facts.get(campaign.id) ?? [];
      // Points are summed for status 2 alone, while countSale takes all statuses: of five sales
      // with the statuses 2, 2, 1, 3 and 2, three are validated and five counted.
      const inStatus = (id: number) => own.filter(({ sale }) => sale.statusId === id);
      return {
        id: campaign.id,
        internalName: campaign.internalName,
        campaignType: campaign.campaignType.name,
        hasEligibility: campaign.hasEligibility,
        validatedSale: inStatus(2).length,
        processingSale: inStatus(1).length,
        rejectedSale: inStatus(3).length,
        countSale: own.length,
        countSeller: new Set(own.map(({ user }) => user.id)).size,
        countPoint: sum(inStatus(2), ({ points }) => points),
        campaignStart: campaign.campaignStart,
        campaignEnd: campaign.campaignEnd,
        enabled: campaign.enabled,
      };
    });
}

export default {
  "reports-controller/campaign-overviews": {
    // Of a month they carry its end and its start, in this order.
    parameters: ["companyId", "campaignStart", "campaignEnd"],
    view: ({ db, parameters }) => campaignRows(db, parameters),
  },
  "reports-controller/campaign-users": {
    parameters: ["companyId", "campaignId", "campaignTypeKey", "dateStart", "dateEnd"],
    view: ({ db, parameters }) => participantRows(db, parameters),
  },
  "reports-controller/campaign-audiences": {
    parameters: ["companyId", "campaignId"],
    view: ({ db, parameters }) => absentRows(db, parameters),
  },
  "reports-controller/campaign-accept-report": {
    parameters: ["companyId", "start", "end"],
    // Times are compared as text, and T99 sorts after any hour, so a campaign that starts during
    // the last day is still included. The date of acceptance then decides which rows stay.
    view: ({ db, parameters: { companyId, start, end } }) =>
      participantRows(db, { companyId, dateStart: start, dateEnd: `${end}T99` })
        .filter(({ agreementDate }) => isWithin(agreementDate, start, end))
        .map((row) => ({
          Campanha: row.campaignName,
          Nome: row.user,
          CPF: row.cpf,
          Loja: row.store,
          CNPJ: row.cnpj,
          UF: row.uf,
          "Data do aceite": date(row.agreementDate),
        })),
  },
} satisfies Tables;
