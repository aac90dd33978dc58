/*
 * Holds the three grids of the ranking calculation page: the prizes on offer, the items of one
 * calculation and the current standing. The prize grid draws rows it is handed, while the other
 * two fetch their own by the id in their filter. Small helpers turn a row into the share of the
 * target reached, the delivery state and the prize with its picture. They cope with missing
 * relations, since a participant may have no prize and a prize no delivery.
 */
import { Box } from "@mui/material";
import { DataGrid, DataGridColumn, DataGridFetch, ResourceLoader } from "@trevon/core";
import { yesNo } from "shared/format/yesNo";
import {
  type AwardOption,
  campaignParticipantsStore,
  type RankingAward,
  type RankingCalculationItem,
  rankingCalculationItemsStore,
} from "stores";
import { PERSON_SEARCH } from "../common/ParticipantColumns";

/**
 * Shared by the two fetching grids; the prize grid sets no height.
 */
const HEIGHT = 520;

/**
 * Points as a percentage of the target: 45 of 60 gives "75.00%", and 90 of 60 gives "150.00%", as
 * nothing caps it. Missing points count as 0 and give "0.00%". A target that is null or 0 gives
 * "-", which avoids a division by zero.
 */
const resolveRate = (points?: number | null, target?: number | null) =>
  Number(target) ? `${((100 * (points ?? 0)) / Number(target)).toFixed(2)}%` : "-";

/**
 * The prize is checked before the delivery, so a participant who won nothing is never reported as
 * waiting for one.
 */
function resolveDelivery({ rankingAward, awardDelivery }: RankingCalculationItem) {
  if (!rankingAward) return "Não premiado";
  // A delivery whose exchange or status is missing gives undefined, which is not the same as "Não
  // entregue": that label is kept for prizes without any delivery.
  return awardDelivery ? awardDelivery.awardExchange?.awardStatus?.description : "Não entregue";
}

/** The prize with its picture; `fallback` follows the name of one that has no option. */
const drawPrize = ({ award, option }: AwardOption, fallback?: string | null) => (
  <Box
    sx={{
      display: "flex",
      alignItems: "center",
      gap: 1,
      "&& img": { width: 30, height: 30, objectFit: "contain" },
    }}
  >
    {award?.picture && <img src={ResourceLoader.load(award.picture)} alt="imagem" />}
    {award?.name}
    {option ? ` - ${option}` : fallback && ` ${fallback}`}
  </Box>
);

/**
 * The field path names the prize, while `render` takes the whole row as its third argument to
 * reach the picture and the option too. No fallback is passed, so a prize without an option shows
 * its name alone.
 */
export const PrizeGrid = ({ prizes }: { prizes: RankingAward[] }) => (
  <DataGrid title="Prêmios" rows={prizes} disableSummary>
    <DataGridColumn title="Posição" field="position" width={90} />
    <DataGridColumn
      title="Prêmio"
      field="awardOption.award.name"
      render={(_, __, { awardOption }: RankingAward) => awardOption && drawPrize(awardOption)}
    />
  </DataGrid>
);

/**
 * Shows the stored result of one calculation. The percentage shares the field `points` with the
 * column before it and is worked out in the browser, hence no sorting on it. The prize passes its
 * description as fallback: "Vale" with option "Azul" reads "Vale - Azul", and without an option
 * but with description "100" it reads "Vale 100".
 */
export const CalculationGrid = ({ id }: { id: number }) => (
  <DataGridFetch
    title={`Apuração ${id}`}
    height={HEIGHT}
    store={rankingCalculationItemsStore}
    filter={{ rankingCalculationId: id }}
    searchableFields={["position"]}
    orderBy="position"
  >
    <DataGridColumn title="Id" field="id" width={85} />
    <DataGridColumn title="Usuário" field="user.name" />
    <DataGridColumn title="CPF" field="user.cpf" width={130} />
    <DataGridColumn title="Posição" field="position" width={95} />
    <DataGridColumn title="Meta" field="target" width={82} />
    <DataGridColumn title="Pontos" field="points" width={88} />
    <DataGridColumn
      title="% Meta"
      field="points"
      width={90}
      noSort
      render={(points, _, row) => resolveRate(points, row.target)}
    />
    <DataGridColumn
      title="Prêmio"
      field="rankingAward.awardOption.award.name"
      width={290}
      render={(_, __, { rankingAward }: RankingCalculationItem) =>
        rankingAward?.awardOption
          ? drawPrize(rankingAward.awardOption, rankingAward.awardOption.description)
          : "-"
      }
    />
    <DataGridColumn
      title="Situação Entrega"
      field="awardDelivery.awardExchange.awardStatus.description"
      render={(_, __, item) => resolveDelivery(item)}
    />
  </DataGridFetch>
);

/**
 * Shows the campaign's participants as they stand, independent of any calculation. Eligible ones
 * come first and the position orders them within each group, so a good position without
 * eligibility still falls below. Here the points are in `balance`, which also feeds the
 * percentage.
 */
export const CurrentRankingGrid = ({ campaignId }: { campaignId: number }) => (
  <DataGridFetch
    title="Ranking atual"
    height={HEIGHT}
    store={campaignParticipantsStore}
    filter={{ campaignId }}
    searchableFields={PERSON_SEARCH}
    orderBy="eligible desc, position"
  >
    <DataGridColumn title="Id" field="id" width={90} />
    <DataGridColumn title="Usuário" field="user.name" />
    <DataGridColumn title="CPF" field="user.cpf" />
    <DataGridColumn title="Elegível" field="eligible" width={90} formatter={yesNo} />
    <DataGridColumn title="Posição" field="position" width={90} />
    <DataGridColumn title="Meta" field="target" width={90} />
    <DataGridColumn title="Qtd." field="count" width={90} />
    <DataGridColumn title="Valor Total" field="sumPrice" width={140} formatter="currency" />
    <DataGridColumn title="Pontos" field="balance" width={90} />
    <DataGridColumn
      title="% Meta"
      field="balance"
      width={90}
      noSort
      render={(balance, _, row) => resolveRate(balance, row.target)}
    />
    <DataGridColumn title="Data de aceite" field="agreementDate" formatter="dateTime" />
  </DataGridFetch>
);
