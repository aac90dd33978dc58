/*
 * Turns the product rows in campaignsStore into table lines with a status, and hands the chosen
 * row to the survey. Until the rows are loaded, the table is drawn without any; afterwards
 * `groupLines` splits the lines into titled tables. Final answers stay in the list at half opacity
 * but do not open.
 */
import { Box, Typography } from "@mui/material";
import { EmptyMessage } from "draft";
import { observer } from "mobx-react-lite";
import { campaignsStore } from "stores";
import { type Column, DetailTable } from "../DetailTable";
import { groupLines } from "../sales/productLines";
import { answerOf, type ProductSurvey } from "./ProductSurvey";
import { SurveyProductCell } from "./SurveyProductCell";
import { SurveyStatusIcon, surveyStatus } from "./SurveyStatusIcon";

interface Props {
  survey: ProductSurvey;
  loaded: boolean;
}

/** The products to look for. An answer that was sent for good is not opened again. */
export const SurveyProductList = observer(function SurveyProductList({ survey, loaded }: Props) {
  // A row can lose its product. Leaving it out here is what makes `product!` in the cell below
  // hold.
  const rows = campaignsStore.userSalesResult.filter(({ product }) => product);
  const lines = rows.map((productCampaign) => {
    // Without an answer the status is "neutral" and `isFinal` is false, so the product can be
    // chosen.
    const answer = answerOf(productCampaign);
    return {
      id: productCampaign.id,
      productCampaign,
      status: surveyStatus(answer),
      isFinal: Boolean(answer?.inputDetail?.disablePictureEdit),
    };
  });
  type Line = (typeof lines)[number];
  const dimmed = ({ isFinal }: Line) => ({ display: "flex", opacity: isFinal ? 0.5 : 1 });
  const columns: Column<Line>[] = [
    {
      title: "Status",
      value: (line) => (
        <Box sx={dimmed(line)}>
          <SurveyStatusIcon status={line.status} />
        </Box>
      ),
    },
    {
      title: "Produto",
      kind: "name",
      value: (line) => (
        <Box sx={dimmed(line)}>
          <SurveyProductCell product={line.productCampaign.product!} />
        </Box>
      ),
    },
  ];
  const table = (rows?: Line[], title?: string) => (
    <DetailTable
      key={title ?? ""}
      title={title}
      columns={columns}
      rows={rows}
      onClick={({ productCampaign }) => survey.handleChooseProduct(productCampaign)}
      opens={({ isFinal }) => !isFinal}
    />
  );
  // Before loading has ended, an empty list says nothing yet. The count is taken after the filter,
  // so rows that all lack a product lead here too.
  if (loaded && lines.length === 0) {
    return <EmptyMessage content="Esta campanha ainda não tem produtos para pesquisar." />;
  }
  return (
    <Box sx={{ "& th:first-of-type": { width: 60 } }}>
      <Typography component="h1" variant="subtitle1" color="primary" sx={{ px: 1.5, pt: 2 }}>
        Selecione o produto
      </Typography>
      {loaded ? groupLines(lines).map(({ title, lines }) => table(lines, title)) : table()}
    </Box>
  );
});
