/*
 * Lists the consumer requests, newest id first, and opens the clicked one as a subpage. Each
 * status is drawn as a coloured icon, which `statusMark` picks by the description text in the
 * column's field.
 */
import Cancel from "@mui/icons-material/Cancel";
import CheckCircle from "@mui/icons-material/CheckCircle";
import WatchLater from "@mui/icons-material/WatchLater";
import { DataGridColumn, DataGridFetch, useRouter } from "@trevon/core";
import { Span } from "components";
import { CONSUMER_DECISIONS, consumerRequestsStore } from "stores";

/**
 * Keyed by the description and not by an id, because the description is what the status column
 * passes on. `OPEN` is used here only as a type, so it may be declared below. The `unknown` key
 * type lets a missing status be looked up too.
 */
const MARKS = new Map<unknown, typeof OPEN>([
  [CONSUMER_DECISIONS.approve.description, { Icon: CheckCircle, color: "#4DAA3A" }],
  [CONSUMER_DECISIONS.disapprove.description, { Icon: Cancel, color: "#FF3533" }],
]);
const OPEN = { Icon: WatchLater, color: "#FFA952" };

/**
 * Any status other than the two decisions, a missing one included, falls back to the `OPEN` clock.
 * The title keeps the real text, so undecided statuses can still be told apart; a missing or empty
 * one reads "Sem status".
 */
function statusMark(status?: string) {
  const { Icon, color } = MARKS.get(status) ?? OPEN;
  return <Icon fontSize="small" htmlColor={color} titleAccess={status || "Sem status"} />;
}

/** What consumers have sent in with an invoice. */
export function ConsumerRequestList() {
  const router = useRouter();
  return (
    <Span>
      <DataGridFetch
        store={consumerRequestsStore}
        orderBy="id desc"
        searchableFields={["name", "clientCpf", "sellerCpf"]}
        onItemClick={router.pushSubpage}
      >
        <DataGridColumn title="Id" field="id" width={70} />
        <DataGridColumn title="UF" field="contactData.city.state.initials" width={60} />
        <DataGridColumn title="Nome" field="name" />
        <DataGridColumn title="E-mail" field="email" />
        <DataGridColumn title="Data da Solicitação" field="created" formatter="date" />
        <DataGridColumn title="Status" field="validation.status.description" width={80} render={statusMark} />
        <DataGridColumn
          title="Produto"
          field="validation.validationInvoice.productIdentification.description"
        />
      </DataGridFetch>
    </Span>
  );
}
