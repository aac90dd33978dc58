/*
 * Records requests of consumers for a prize and the decisions of the office on those that carry an
 * invoice. Creating a request and sending a reward both end in send, which books the prize as an
 * award exchange and stamps the request; approving and disapproving share decide, called with a
 * different status id.
 */
import type { Database } from "../core/database.ts";
import { fail } from "../core/failure.ts";
import type { Call, Operations } from "../core/operations.ts";
import { awarded, decisions, prizeOf } from "../data/consumers.ts";

export default {
  "POST consumer-reward-groups/create-request": ({ body, db, user }) => {
    const { sendTo, consumerRewardItemId, consumerRewardGroupId, extraInfo = {} } = body?.body ?? {};
    const group =
      db.find("consumer-reward-groups", consumerRewardGroupId) ?? fail(404, "Categoria não encontrada.");
    const item =
      db.find("consumer-reward-items", consumerRewardItemId) ?? fail(404, "Prêmio não encontrado.");
    if (!sendTo) fail(422, "Informe para quem o prêmio deve ser enviado.");
    // The sendMethod of the group decides whether sendTo is stored as e-mail or as mobile; the
    // other one stays null.
    const byEmail = group.sendMethod === "EMAIL";
    const request = db.insert("consumer-requests", {
      name: null,
      email: byEmail ? sendTo : null,
      mobile: byEmail ? null : sendTo,
      sendMethod: group.sendMethod,
      extra: extraInfo,
      consumerRewardGroupId: group.id,
      consumerRewardItemId: item.id,
      validation: null,
    });
    return send(db, request, user.id);
  },
  "POST consumer-reward-groups/send-reward": ({ body, db, user }) =>
    send(db, findRequest(db, body?.consumerRequestId), user.id),

  "POST consumer-requests/:id/approve": (call) => decide(call, 2),
  "POST consumer-requests/:id/disapprove": (call) => decide(call, 3),
} satisfies Operations;

const findRequest = (db: Database, id: unknown) =>
  db.find("consumer-requests", id as number) ?? fail(404, "Solicitação não encontrada.");

function send(db: Database, request: any, userId: number) {
  db.insert("award-exchanges", prizeOf(db, request));
  return db.update("consumer-requests", request.id, { userId, giftSendDate: new Date().toISOString() });
}

/** The office may have corrected the data of the invoice. */
function decide({ params, body, db, user }: Call, statusId: number) {
  const request = findRequest(db, params.id);
  if (!request.validation) fail(422, "Esta solicitação não tem nota para validar.");
  // Only an approval is final: a request with status 3 can be decided again.
  if (request.validation.statusId === 2) fail(422, "Esta solicitação já foi aprovada.");
  const { statusDetailId, awardOptionId, description, validation } = body ?? {};
  if (!statusDetailId) fail(422, "Escolha o motivo da decisão.");
  // The order of the spreads matters: corrections from the body replace the stored validation,
  // while the status and the award come last and cannot be set from the body. Status 3 sets
  // consumerAward to null.
  return db.update("consumer-requests", request.id, {
    statusDetailId,
    awardOptionId,
    description,
    userId: user.id,
    validation: {
      ...request.validation,
      ...validation,
      statusId,
      status: { id: statusId, description: decisions[statusId] },
      consumerAward: statusId === 2 ? awarded(db, request.id, awardOptionId) : null,
    },
  });
}
