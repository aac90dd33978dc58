/*
 * Resolves audience filters into rows, lists the targets of a group, and turns the ranking of a
 * campaign into paid prizes. The export puts the rows of valuesOf into a sheet, so both audience
 * operations select the same data. Prizes take two calls: calculate copies the ranked participants
 * into items, and pay hands each item with an award to deliver. The award-deliveries rows written
 * there tell a later pay which items are done.
 */
import writeSheet from "write-excel-file/node";
import type { Database } from "../core/database.ts";
import { fail } from "../core/failure.ts";
import { book } from "../core/ledger.ts";
import type { Call, Operations } from "../core/operations.ts";
import { wallClock } from "../core/seed.ts";
import type { Campaign } from "../data/campaigns.ts";
import { rankingItem } from "../data/targets.ts";
import { budgetOf, payFromBudget } from "./organisation.ts";

export default {
  "GET audiences/:id/resolve-values/:filterId": (call) => valuesOf(call),
  "GET audiences/:id/resolve-values/:filterId/export": async (call) => {
    const columns: { title: string; field: string }[] = call.query.columns ?? [];
    const cells = (texts: unknown[]) => texts.map((text) => ({ value: String(text ?? "") }));
    // The titles form the first row. Each field has to be a key that valuesOf produces, such as
    // "rede" or "uf"; an unknown one leaves its cells empty.
    const sheet = [
      cells(columns.map(({ title }) => title)),
      ...valuesOf(call).map((row: any) => cells(columns.map(({ field }) => row[field]))),
    ];
    const type = "application/vnd.openxmlformats-officedocument.spreadsheetml.sheet";
    return new Response(new Uint8Array(await writeSheet(sheet).toBuffer()), {
      headers: { "Content-Type": type },
    });
  },

  /** The targets of a group, with whom they are for. */
  "GET target-groups/:id/detail": ({ params, db }) => {
    const group = db.find("target-groups", params.id) ?? fail(404, "Grupo de metas não encontrado.");
    const row = (targetId: number, name: string, reward: number | null) => {
      const target = db.find("targets", targetId);
      // A target can be split over several products, and the amount is the sum of the parts: 10
      // and 5 show as 15.
      const amount = db
        .by("product-targets", "targetId", targetId)
        .reduce((sum, part) => sum + part.target, 0);
      // A reward set for the store or user goes before that of the target. Since ?? is used, a
      // reward of 0 stands and does not fall back.
      return { meta: target?.name, para: name, valor: amount, premio: reward ?? target?.reward };
    };
    // The target for the whole group comes first, if there is one; it passes null as reward and so
    // shows the target's own.
    return [
      ...(group.targetId ? [row(group.targetId, "Todos", null)] : []),
      ...db
        .by("target-stores", "targetGroupId", group.id)
        .map(({ targetId, storeId, reward }) =>
          row(targetId, db.find("stores", storeId).stateDocument, reward),
        ),
      ...db
        .by("target-users", "targetGroupId", group.id)
        .map(({ targetId, userId, reward }) => row(targetId, db.find("users", userId)!.name, reward)),
    ];
  },

  "POST ranking-calculations/calculate": ({ body, db }) => {
    const campaign = db.find("campaigns", body?.campaignId) ?? fail(404, "Campanha não encontrada.");
    // Only participants with a position are ranked; the rest get no item, and a campaign without
    // positions fails before anything is inserted.
    const ranking = db.list("campaign-users", {
      where: { campaignId: campaign.id, position: { neq: null } },
      order: "position",
    });
    if (ranking.length === 0) fail(422, "Nenhum participante está rankeado nesta campanha.");
    const now = new Date().toISOString();
    // closure tells whether the campaign had ended by now. The comparison works on text, which
    // follows time as long as both are ISO dates in the same form.
    const calculation = db.insert("ranking-calculations", {
      campaignId: campaign.id,
      referenceDate: now,
      closure: campaign.campaignEnd < now,
      resume: { participantes: ranking.length },
      validationRuleId: null,
      disableIntegration: false,
    });
    for (const participation of ranking) {
      db.insert("ranking-calculation-items", rankingItem(db, calculation.id, participation));
    }
    return `Apuração criada com ${ranking.length} participantes.`;
  },
  /** Hands every winner the prize as a redemption that waits for its delivery. */
  "POST ranking-calculations/:id/pay": ({ params, body, db }) => {
    const calculation = db.find("ranking-calculations", params.id) ?? fail(404, "Apuração não encontrada.");
    // These settings are nested in a body property inside the request body.
    const { validationRuleId, disableIntegration, month } = body?.body ?? {};
    if (!db.find("validation-rules", validationRuleId)) fail(422, "Escolha a regra de validação.");
    // Leaves out items without an award and items that already have a delivery, so calling pay
    // again hands out only what remains and may return 0.
    const due = db
      .by("ranking-calculation-items", "rankingCalculationId", calculation.id)
      .filter(
        ({ id, rankingAwardId }) =>
          rankingAwardId && !db.by("award-deliveries", "rankingCalculationItemId", id)[0],
      );
    for (const item of due) deliver(db, item, db.find("campaigns", calculation.campaignId)!, month);
    db.update("ranking-calculations", calculation.id, {
      validationRuleId,
      disableIntegration,
      closure: true,
    });
    return { premiosEntregues: due.length };
  },
} satisfies Operations;

/** What an audience filter selects: the networks, states, stores or the plain values. */
function valuesOf({ params, db }: Call) {
  const filter = db.find("audience-filters", params.filterId) ?? fail(404, "Filtro não encontrado.");
  const values: string[] = JSON.parse(filter.value);
  // Keeps the rows whose field is one of the filter's values, by id unless another field is given;
  // states are matched by their initials.
  const among = (path: string, field = "id") => db.list(path, { where: { [field]: { inq: values } } });
  const { key, name } = db.find("filters", filter.filterId);
  if (key === "MERCHANT")
    return among("merchants").map(({ id, alternativeName }) => ({ id, rede: alternativeName }));
  if (key === "STATE")
    return among("states", "initials").map((state) => ({ uf: state.initials, estado: state.name }));
  if (key === "STORE")
    return among("stores").map((store) => ({ id: store.id, loja: store.name, cnpj: store.cnpj }));
  // Other filters need no lookup: a filter named "Cargo" with the values "A" and "B" gives {
  // cargo: "A" } and { cargo: "B" }.
  return values.map((value) => ({ [name.toLowerCase()]: value }));
}

/** The vendor pays the points, and the winner spends them on the prize. */
function deliver(db: Database, { id, userId, rankingAwardId }: any, campaign: Campaign, month?: string) {
  const option = db.find("award-options", db.find("ranking-awards", rankingAwardId).awardOptionId)!;
  const { email, accountId } = db.find("users", userId)!;
  const [vendor] = db.by("vendors", "companyId", campaign.companyId);
  // A month such as "2024-05" is read as midnight UTC, so the UTC getters give 2024 and 5. Local
  // ones could slip into April west of Greenwich.
  const date = new Date(month ?? wallClock());
  const budget = budgetOf(db, vendor?.id, date.getUTCFullYear(), date.getUTCMonth() + 1);
  // The points arrive before the redemption spends the same price, so the winner does not need a
  // balance of their own for the prize.
  payFromBudget(db, budget, accountId!, "ranking", option.price, campaign.name);
  book(db, accountId!, "redemption", option.price, { description: db.find("awards", option.awardId)!.name });
  const exchange = db.insert("award-exchanges", {
    userId,
    awardId: option.awardId,
    awardOptionId: option.id,
    customExchangeId: null,
    awardStatusId: 4,
    input: email,
    inputDetail: { fromSystem: true, systemDisplayInfo: campaign.name, email },
    companyId: campaign.companyId,
  });
  // This link marks the item as delivered; without it the next pay would hand out the same prize
  // again.
  db.insert("award-deliveries", { rankingCalculationItemId: id, awardExchangeId: exchange.id });
}
