/*
 * Declares the columns of a productivity grid in titled groups: managers, place and month, stores,
 * sellers and sales. Two switches shape them, one for the detailed columns and one for a line of
 * history beside the figures. Small objects of column options, spread into the columns, carry
 * these choices, so a column's visibility and width follow from which of them it takes.
 */
import { styled } from "@mui/material";
import { DataGridColumn, type DataGridColumnProps, figure, PercentageFormatter } from "@trevon/core";
import type { ReportRow } from "stores";
import { History } from "./history";

/** What a line adds to the width of its column, in pixels. */
const HISTORY_WIDTH = 80;

/**
 * A real button stripped of its browser look, so the name reads as text but can still be reached
 * and pressed by keyboard. The focus style stands in for the outline that `all: "unset"` removes.
 */
const Name = styled("button")(({ theme }) => ({
  all: "unset",
  cursor: "copy",
  "&:hover, &:focus-visible": { color: theme.palette.secondary.main, textDecoration: "underline" },
}));

/** A manager, whose CPF a click on the name copies. */
const manager = (level: number): DataGridColumnProps<ReportRow> => ({
  field: `n${level}_nome`,
  width: 200,
  // A row without a name draws no button. Where the browser offers no clipboard, `?.` skips the
  // rest of the chain, `catch` included; where it refuses the copy, `catch` keeps the rejection
  // from going unhandled.
  render: (name, _, row) =>
    name && (
      <Name
        type="button"
        title="Copiar CPF"
        onClick={() => navigator.clipboard?.writeText(row[`n${level}_cpf`] ?? "").catch(() => {})}
      >
        {name}
      </Name>
    ),
});

interface Props {
  /**
   * When false, 13 of the 33 columns are left in view. The others stay declared but hidden.
   */
  showFullColumns: boolean;
  /**
   * When false, no `History` element is created and the columns keep their plain width.
   */
  loadHistory: boolean;
}

export function ProductivityColumns({ showFullColumns, loadHistory }: Props) {
  const detail = { visible: showFullColumns };
  // For the productivity columns, which are details too: spreading `ratio` also hides them in the
  // short view. The three ratios under "Vendas" take it without `spark`, so they have a fixed
  // width and no history.
  const ratio = { ...detail, numeric: true, average: true, formatter: PercentageFormatter };
  // With history, a width of 100 becomes 180, and `render` writes the figure itself before the
  // line. It does its own formatting, so a ratio needs `percentage` set here as well as the
  // formatter from `ratio`. Without history `render` is undefined and the cell is left to the
  // grid.
  const spark = (width: number, percentage = false): DataGridColumnProps<ReportRow> => ({
    numeric: true,
    width: loadHistory ? width + HISTORY_WIDTH : width,
    render: loadHistory
      ? (value, field, row) => (
          <>
            {percentage ? PercentageFormatter(value) : figure(value)}{" "}
            <History row={row} field={field} percentage={percentage} />
          </>
        )
      : undefined,
  });
  // The options are spread last and would override a prop of the same name written before them.
  // `spark` sets the width and `detail` the visibility, so the two can be combined in either
  // order. Levels 1 and 2 are always shown and copy a CPF, while levels 3 to 7 are plain names
  // within the details.
  return (
    <>
      <DataGridColumn title="">
        <DataGridColumn title="GC" {...manager(1)} pinned="left" />
        <DataGridColumn title="GV" {...manager(2)} />
        {[3, 4, 5, 6, 7].map((level) => (
          <DataGridColumn key={level} title={`N${level}`} field={`n${level}_nome`} width={200} {...detail} />
        ))}
      </DataGridColumn>
      <DataGridColumn title="">
        <DataGridColumn title="Ano Mês" field="ano_mes" width={120} />
        <DataGridColumn title="UF" field="uf" width={90} />
        <DataGridColumn title="DDD" field="ddd" width={90} />
        <DataGridColumn title="Regional" field="regional" width={105} />
      </DataGridColumn>
      <DataGridColumn title="PDVs">
        <DataGridColumn title="Carteira" field="qtd_store" {...spark(100)} />
        <DataGridColumn title="Com vendedores" field="qtd_store_with_seller" {...spark(140)} {...detail} />
        <DataGridColumn title="Sem vendedores" field="qtd_store_without_seller" {...spark(140)} />
        <DataGridColumn title="Com venda" field="qtd_store_with_sale" {...spark(130)} />
        <DataGridColumn title="Sem venda" field="qtd_store_without_sale" {...spark(130)} {...detail} />
        <DataGridColumn
          title="Produtividade (?)"
          field="produtivity"
          headerTooltip="(Pdvs com venda / Carteira)"
          {...spark(150, true)}
          {...ratio}
        />
      </DataGridColumn>
      <DataGridColumn title="Vendedores (?)" headerTooltip="Somente Vendas aprovadas e processando">
        <DataGridColumn
          title="Participantes (?)"
          field="qtd_sellers"
          headerTooltip="Vendedores que aceitaram campanhas"
          {...spark(150)}
          {...detail}
        />
        <DataGridColumn title="Com venda aprovada" field="qtd_seller_with_sale" {...spark(130)} />
        <DataGridColumn title="Sem venda" field="qtd_seller_without_sale" {...spark(130)} {...detail} />
        <DataGridColumn title="Pré-Pago" field="qtd_seller_with_sale_d3" {...spark(130)} {...detail} />
        <DataGridColumn
          title="Controle Cartão"
          field="qtd_seller_with_sale_cartao"
          {...spark(150)}
          {...detail}
        />
        <DataGridColumn
          title="Controle Boleto"
          field="qtd_seller_with_sale_boleto"
          {...spark(150)}
          {...detail}
        />
        <DataGridColumn
          title="Processando"
          field="qtd_sellers_with_only_processing_sale"
          {...spark(140)}
          {...detail}
        />
        <DataGridColumn
          title="Produtividade (?)"
          field="produtivity_seller"
          headerTooltip="(Vendedores com venda) / Participantes"
          {...spark(130, true)}
          {...ratio}
        />
      </DataGridColumn>
      <DataGridColumn title="Vendas">
        <DataGridColumn title="Total" field="qtd_valid_sale" {...spark(100)} {...detail} />
        <DataGridColumn title="Pré-pago" field="valid_sale_d3" {...spark(120)} />
        <DataGridColumn
          title="Produtividade Pré-pago (?)"
          field="produtivity_sale_d3"
          headerTooltip="(Vendas Pré-pago / Total de vendas)"
          width={200}
          {...ratio}
        />
        <DataGridColumn title="Controle Cartão" field="valid_sale_cartao" {...spark(150)} />
        <DataGridColumn
          title="Produtividade Cartão (?)"
          field="produtivity_sale_cartao"
          headerTooltip="(Vendas Cartão / Total de vendas)"
          width={200}
          {...ratio}
        />
        <DataGridColumn title="Controle Boleto" field="valid_sale_boleto" {...spark(150)} />
        <DataGridColumn
          title="Produtividade Boleto (?)"
          field="produtivity_sale_boleto"
          headerTooltip="(Vendas Boleto / Total de vendas)"
          width={200}
          {...ratio}
        />
        <DataGridColumn title="Processando" field="qtd_processing_sale" {...spark(150)} {...detail} />
      </DataGridColumn>
    </>
  );
}
