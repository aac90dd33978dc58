/*
 * Draws one product of the campaign with its rewards and boosters, and passes what the user does
 * on to the edits or to the parent. Deletions and ticks change the shared ProductLineEdits
 * directly, whereas whatever needs more input goes through onOpen as a ProductsDialog, which the
 * parent turns into a dialog. The line itself keeps no state: it receives the product as it stands
 * after the pending changes, and as an observer it is drawn again when the ticks change.
 */
import Add from "@mui/icons-material/Add";
import Delete from "@mui/icons-material/DeleteOutlined";
import Edit from "@mui/icons-material/EditOutlined";
import { Box, Checkbox, Table, TableBody, TableCell, TableRow } from "@mui/material";
import { ClockFormatter, figure, RowButton } from "@trevon/core";
import { InfoBox } from "components";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { isMaster } from "shared/roles";
import type { ProductBoost, ProductCampaign, RewardDistributionDetail } from "stores";
import { type ProductLineEdits, rewardsOf } from "./ProductLineEdits";
import { rewardDistributionTargets } from "./rewardDialogs";

/** The dialog that a button of the products asks for. */
export type ProductsDialog =
  | { kind: "addProduct" }
  // It holds its products: the page that is read again after a failure may have lost the ticks.
  | { kind: "booster"; productCampaignIds: number[] }
  | { kind: "changeProduct"; line: ProductCampaign }
  | { kind: "changeReward"; detail: RewardDistributionDetail }
  | { kind: "addReward"; rewardDistributionId: number };

interface Props {
  /**
   * Comes from edits.productCampaigns, so a pending replacement or a removed reward already shows
   * here before anything is saved.
   */
  line: ProductCampaign;
  edits: ProductLineEdits;
  /**
   * True while a request is running or changes are pending. It blocks adding a reward, but not
   * ticking, changing or deleting.
   */
  cannotAdd: boolean;
  onOpen: (dialog: ProductsDialog) => void;
}

/**
 * A target without a name in the table shows its number instead: target 2 ends in "Supervisor
 * Fornecedor", target 9 in "Hierarquia 9".
 */
const resolveRewardDetails = ({ reward, rewardDistributionTargetId: id }: RewardDistributionDetail) =>
  `${figure(reward)} - ${rewardDistributionTargets[id] ?? `Hierarquia ${id}`}`;

/**
 * The text takes the free width and, with minWidth 0, may shrink below its natural size, so that a
 * long name does not push the buttons out of the box.
 */
const WithButtons = ({ text, children }: { text?: string; children: ReactNode }) => (
  <Box sx={{ display: "flex", alignItems: "center", fontSize: 16, mr: -1, mb: -1 }}>
    <Box sx={{ flex: 1, minWidth: 0 }}>{text}</Box>
    {children}
  </Box>
);

export const ProductLine = observer(function ProductLine({ line, edits, cannotAdd, onOpen }: Props) {
  const { id, product, productCampaignRewardDistributions: links, productBoosts } = line;
  // One entry per detail, still paired with its link: two links with two details and one detail
  // give three entries. The link is needed again later, because a deletion must know whether the
  // detail was its last, and an addition needs its rewardDistributionId. Links may share a
  // distribution, so the same detail can occur twice in a line, which is why the row key joins
  // both ids. Missing links give an empty list.
  const rewards = links?.flatMap((link) => rewardsOf(link).map((detail) => ({ link, detail }))) ?? [];
  // What only "Salvar Alterações" sends is for who has that button.
  const canSave = isMaster();
  // The second column exists only when there are rewards; otherwise the product takes the whole
  // width. The product's name labels the article for assistive technology.
  return (
    <Box
      component="article"
      aria-label={product?.name}
      sx={{
        display: "grid",
        gap: "8px 16px",
        gridTemplateColumns: rewards.length > 0 ? "1fr minmax(310px, 40%)" : "1fr",
        pb: 2,
        borderBottom: 1,
        borderColor: "divider",
      }}
    >
      <div>
        <InfoBox
          title={`ProductCampaignId - ${id}`}
          value={
            <WithButtons text={product?.name}>
              {canSave && (
                <>
                  <RowButton
                    label="Trocar produto"
                    icon={Edit}
                    onClick={() => onOpen({ kind: "changeProduct", line })}
                  />
                  <RowButton
                    label="Excluir produto"
                    icon={Delete}
                    onClick={() => edits.handleProductDeletion(id)}
                  />
                </>
              )}
              <Checkbox
                color="secondary"
                checked={edits.selectedProducts.includes(id)}
                onChange={() => edits.handleCheckbox(id)}
                slotProps={{
                  input: { "aria-label": "Marcar para o acelerador", title: "Marcar para o acelerador" },
                }}
              />
            </WithButtons>
          }
        />
      </div>
      {rewards.length > 0 && (
        <div>
          {rewards.map(({ link, detail }) => (
            <InfoBox
              key={`${link.id} ${detail.id}`}
              title={`RewardDistributionDetailId - ${detail.id}`}
              value={
                <WithButtons text={resolveRewardDetails(detail)}>
                  {canSave && (
                    <>
                      <RowButton
                        label="Editar reward"
                        icon={Edit}
                        onClick={() => onOpen({ kind: "changeReward", detail })}
                      />
                      <RowButton
                        label="Excluir reward"
                        icon={Delete}
                        onClick={() => edits.handleRewardDeletion(link, detail.id)}
                      />
                    </>
                  )}
                  <RowButton
                    label="Adicionar reward"
                    icon={Add}
                    disabled={cannotAdd}
                    onClick={() =>
                      onOpen({ kind: "addReward", rewardDistributionId: link.rewardDistributionId })
                    }
                  />
                </WithButtons>
              }
            />
          ))}
        </div>
      )}
      {!!productBoosts?.length && <Boosters boosts={productBoosts} />}
    </Box>
  );
});

/**
 * Spans both columns of the grid of ProductLine, which mounts it only for a list that is not
 * empty. The rate goes through Number first, so that a rate that arrives as text is formatted as
 * well: "1.5" becomes "1.50".
 */
const Boosters = ({ boosts }: { boosts: ProductBoost[] }) => (
  <Table size="small" aria-label="Aceleradores" sx={{ gridColumn: "1 / -1", "& td": { border: 0 } }}>
    <TableBody>
      {boosts.map(({ id, boostStart, boostEnd, rate, onlySeller, showOnlyOnDay }) => (
        <TableRow key={id}>
          <TableCell>{ClockFormatter(boostStart)}</TableCell>
          <TableCell>{ClockFormatter(boostEnd)}</TableCell>
          <TableCell>{Number(rate).toFixed(2)}</TableCell>
          <TableCell>{onlySeller ? "Somente Vendedores" : "Inclui Liderança"}</TableCell>
          <TableCell>{showOnlyOnDay ? "Mostra somente no dia" : "Mostra antes do início"}</TableCell>
        </TableRow>
      ))}
    </TableBody>
  </Table>
);
