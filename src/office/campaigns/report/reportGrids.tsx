/*
 * Lists the people of a campaign in two grids: those who take part, with their results, and those
 * of the audience who do not. Each grid fetches from its own report store, filtered by campaign
 * and company. The participant grid picks its middle and result columns by whether the campaign is
 * a quiz, and sales campaigns vary them further by eligibility, ranking and calculation method.
 * The grid of the others has one set of columns and hides what does not suit the campaign.
 */
import { DataGridColumn, DataGridFetch, figure } from "@trevon/core";
import { observer } from "mobx-react-lite";
import { isRanking } from "shared/campaign/cardProps";
import { yesNo } from "shared/format/yesNo";
import {
  type CampaignRecord,
  campaignAudiencesReportStore,
  campaignUsersReportStore,
  FINANCIAL_METHOD_ID,
  type ReportRow,
} from "stores";
import {
  hasOwnRegions,
  PARTICIPANT_ORDER,
  PERSON_SEARCH,
  StoreAndSalesColumns,
} from "../common/ParticipantColumns";
import { isQuiz } from "./figures";

interface Props {
  campaign: CampaignRecord;
  companyId: number;
}

const HEIGHT = 560;

/** What came out for a participant stays in view beside who it was. */
const result = { width: 90, pinned: "right" } as const;

/**
 * hasOwnRegions is called here and its result passed down, because SalesColumns is no observer:
 * observable state read in there would not redraw it by itself.
 */
export const ParticipantGrid = observer(function ParticipantGrid({ campaign, companyId }: Props) {
  return (
    <DataGridFetch
      title="Participantes"
      height={HEIGHT}
      store={campaignUsersReportStore}
      searchableFields={PERSON_SEARCH}
      orderBy={PARTICIPANT_ORDER}
      filter={{ campaignTypeKey: campaign.campaignType?.key, campaignId: campaign.id, companyId }}
    >
      <DataGridColumn title="Id" field="id" width={90} />
      <DataGridColumn title="Usuário" field="user" />
      {isQuiz(campaign) ? <QuizColumns /> : <SalesColumns campaign={campaign} ownRegions={hasOwnRegions()} />}
    </DataGridFetch>
  );
});

/**
 * Under "Aprovado" a missing result is kept apart from a failed one: null and undefined give no
 * text at all, instead of passing through yesNo and reading like an answer.
 */
const QuizColumns = () => (
  <>
    <DataGridColumn title="CPF" field="cpf" />
    <DataGridColumn title="Loja" field="store" />
    <DataGridColumn title="CNPJ" field="cnpj" />
    <DataGridColumn title="Código" field="storeKey" />
    <DataGridColumn title="Regional" field="regional" />
    <DataGridColumn title="Tentativas" field="attempts" width={100} replaceBlank="-" />
    <DataGridColumn
      title="Aprovado"
      field="eligible"
      width={120}
      formatter={(passed) => (passed == null ? undefined : yesNo(passed))}
    />
    <DataGridColumn title="Qtd. Questões" field="totalCount" width={150} />
    <DataGridColumn title="Respostas Corretas" field="correctCount" width={180} />
    <DataGridColumn title="% Acertos" field="nota" width={120} formatter="figure" />
    <DataGridColumn title="Pontos" field="award" width={90} formatter="figure" />
    <DataGridColumn title="Data de aceite" field="agreementDate" formatter="date" />
  </>
);

/**
 * The formula of "% Meta" names sheet columns by letter. Adding, removing or moving a column ahead
 * of the target, also within StoreAndSalesColumns, therefore calls for new letters. The target
 * column and the rate depend on the same eligibility flag, so the rate is not shown without the
 * column it divides by.
 */
function SalesColumns({ campaign, ownRegions }: { campaign: CampaignRecord; ownRegions: boolean }) {
  const { hasEligibility, targetGroups } = campaign;
  // The first target group decides for the whole grid; without one, the campaign is measured in
  // units.
  const isFinancial = targetGroups?.[0]?.targetCalculationMethodId === FINANCIAL_METHOD_ID;
  // Divides the amount or the quantity by the target: 2 of 8 units give "25.00%". A target that is
  // missing, zero or not a number gives "0.00%" rather than a division by it, and a missing amount
  // or quantity counts as 0. The whole row is needed, though the column is tied to countPre.
  const resolveRate = ({ target, sumPrice, countPre }: ReportRow) =>
    `${(Number(target) ? (100 * ((isFinancial ? sumPrice : countPre) ?? 0)) / target : 0).toFixed(2)}%`;
  return (
    <>
      <DataGridColumn title="CPF ou Código" field="username" width={120} />
      <StoreAndSalesColumns ownRegions={ownRegions} />
      {Boolean(hasEligibility) && (
        <>
          <DataGridColumn
            title="Meta"
            field="target"
            width={120}
            replaceBlank="-"
            formatter={(target) => `${figure(target)}${isFinancial ? " reais" : " unidades"}`}
          />
          <DataGridColumn title="Elegível" field="eligible" width={90} renderer="boolean" />
        </>
      )}
      <DataGridColumn title="Pontos" field="balance" {...result} />
      <DataGridColumn
        title="% Meta"
        field="countPre"
        {...result}
        visible={Boolean(hasEligibility)}
        noSort
        render={(_, __, row) => resolveRate(row)}
        // In the sheet H holds the quantity, I the amount and J the target.
        formula={isFinancial ? "I$i/J$i" : "H$i/J$i"}
        format="0%"
      />
      <DataGridColumn title="Posição Elegíveis" field="position" {...result} visible={isRanking(campaign)} />
      <DataGridColumn title="Posição Geral" field="positionAll" {...result} visible={isRanking(campaign)} />
      <DataGridColumn title="Data de aceite" field="agreementDate" {...result} formatter="date" />
      <DataGridColumn title="UF" field="uf" {...result} visible={ownRegions} />
    </>
  );
}

/**
 * The rows are users with nested relations, so the fields are paths, and status and detail come
 * from the first campaign entry. A user without one gets the wording for never having seen the
 * campaign, in place of an empty cell. The columns for CPF and for the username exclude each
 * other: a quiz shows the former, other campaigns the latter.
 */
export const NonParticipantGrid = ({ campaign, companyId }: Props) => (
  <DataGridFetch
    title="Não Participantes"
    height={HEIGHT}
    store={campaignAudiencesReportStore}
    searchableFields={PERSON_SEARCH}
    filter={{ campaignId: campaign.id, companyId }}
  >
    <DataGridColumn title="Id" field="id" width={90} />
    <DataGridColumn title="Usuário" field="name" width={120} />
    <DataGridColumn title="CPF" field="cpf" width={120} formatter="cpf" visible={isQuiz(campaign)} />
    <DataGridColumn title="CPF ou Código" field="username" width={120} visible={!isQuiz(campaign)} />
    <DataGridColumn title="Loja" field="seller.store.name" width={120} />
    <DataGridColumn title="CNPJ" field="seller.store.cnpj" width={120} />
    <DataGridColumn title="Código Loja" field="seller.store.customStore.key" width={100} />
    <DataGridColumn
      title="Regional"
      field="seller.store.customStore.storeCategories[0].name"
      visible={!isQuiz(campaign)}
    />
    <DataGridColumn
      title="Situação"
      field="campaignUsers[0].campaignUserStatus.description"
      width={120}
      formatter={(status) => status || "Não visualizada"}
    />
    <DataGridColumn
      title="Detalhe"
      field="campaignUsers[0].campaignUserStatusDetail.description"
      formatter={(detail) => detail || "Não acessou o sistema após o início da campanha"}
    />
    <DataGridColumn title="Cadastro" field="created" width={90} formatter="date" />
  </DataGridFetch>
);
