/*
 * Lists the reward requests made under the current vendor's groups and sends the prize of a row on
 * demand. The row's button passes a plain copy of the request to `handleSend`, which builds a
 * question from it and lets `action` send only after that. One `action` serves the whole grid, so
 * while it is busy the send buttons of all rows are locked.
 */
import Send from "@mui/icons-material/SendOutlined";
import { DataGridColumn, DataGridFetch, RowButton, UserStore } from "@trevon/core";
import { Span, VendorOnly } from "components";
import { useAction } from "draft";
import {
  type ConsumerRequest,
  type ConsumerRequestModel,
  consumerRequestsStore,
  consumerRewardGroupsStore,
} from "stores";

/** The prizes that consumers of the current vendor were promised, to be sent or sent again. */
export function ConsumerRewardRequestList() {
  const action = useAction();
  // Names the address in the question, so that the user can check where the prize goes. "EMAIL"
  // gives the e-mail, any other method the phone, and a missing address leaves just the word
  // before it.
  const handleSend = ({ id, sendMethod, email, mobile, validation }: ConsumerRequest) => {
    const address = sendMethod === "EMAIL" ? `e-mail ${email ?? ""}` : `telefone ${mobile ?? ""}`;
    // A request need not have a validation; status and award are then undefined and add no line to
    // the question.
    const { status, consumerAward } = validation ?? {};
    const award = consumerAward?.awardStatus;
    // The list says "Não enviado" also where the invoice was rejected, or has its prize already.
    const judged = [
      status && `Nota fiscal: ${status.description}`,
      award && `Prêmio da nota: ${award.description}`,
    ];
    // The question has one line for the request and one for each judgement that exists. With both
    // a status and an award it has three lines, with neither just the first; `filter(Boolean)`
    // drops the gaps, which would otherwise be joined as blank lines.
    action.run({
      question: {
        title: "Atenção!",
        message: [
          `Tem certeza que deseja enviar o prêmio da solicitação ID: ${id} para o ${address}?`,
          ...judged.filter(Boolean),
        ].join("\n"),
        disagreeButtonMessage: "Cancelar",
        agreeButtonMessage: "Enviar",
      },
      // Only the id is sent: the address in the question is there for the user to read and is not
      // part of this call.
      send: () => consumerRewardGroupsStore.sendReward(id),
      failure: { title: "Oops!" },
      // The grid reads from this same store, and its rows still show the status from before the
      // sending.
      onSuccess: () => consumerRequestsStore.reset([]),
    });
  };
  // The grid is filtered by the vendor of the reward group. The status column takes the first
  // entry of `awardExchanges`, and reads "Não enviado" where that is blank. The button column has
  // no field of its own and is left out of exports.
  return (
    <VendorOnly>
      {({ id: vendorId }) => (
        <Span>
          <DataGridFetch
            store={consumerRequestsStore}
            filter={{ consumerRewardGroup: { vendorId } }}
            orderBy="id desc"
            searchableFields={["name", "id", "user.name", "consumerRewardItem.description"]}
          >
            <DataGridColumn title="Id" field="id" width={70} />
            <DataGridColumn title="Responsável" field="user.name" replaceBlank="Não enviado" />
            <DataGridColumn
              title="Status"
              field="awardExchanges[0].awardStatus.description"
              replaceBlank="Não enviado"
            />
            <DataGridColumn title="Consumidor" field="name" replaceBlank="Não informado" />
            <DataGridColumn title="E-mail" field="email" />
            <DataGridColumn title="Telefone" field="mobile" />
            <DataGridColumn title="Prêmio" field="consumerRewardItem.description" />
            <DataGridColumn title="Data da Solicitação" field="created" formatter="dateTime" />
            <DataGridColumn title="Data do envio" field="giftSendDate" formatter="dateTime" />
            <DataGridColumn title="Informação extra" field="extra" renderer="json" />
            <DataGridColumn
              title="Enviar/Reenviar"
              width={130}
              pinned="right"
              noExport
              render={(_, __, request: ConsumerRequestModel) => (
                <RowButton
                  label="Enviar/Reenviar e-mail"
                  icon={Send}
                  disabled={UserStore.adminLogin || action.busy}
                  onClick={() => handleSend(request.toJS())}
                />
              )}
            />
          </DataGridFetch>
          {action.dialogs}
        </Span>
      )}
    </VendorOnly>
  );
}
