/*
 * Shows a company's adoption figures for one month as cards above a grid of stores. The period
 * supplies the month, which goes into both the summary request and the grid's filter, so the two
 * parts describe the same month. The navigator in the grid's title bar moves that period and
 * thereby reloads the cards too.
 */
import { DataGridColumn, DataGridFetch, useLoad } from "@trevon/core";
import { Center, CompanyOnly } from "components";
import { LoadFailures, PeriodNavigator } from "draft";
import { observer } from "mobx-react-lite";
import { usePeriod } from "shared/period/Period";
import { type MerchantDataSummary, merchantDataCacheStore } from "stores";
import { FigureCards } from "../common/FigureCards";

/**
 * Stands in while there is no summary yet or the answer is null, so that the cards have a number
 * for each field they use.
 */
const ZEROS: MerchantDataSummary = {
  qtdStoreSale: 0,
  qtdStoreNotSale: 0,
  qtdSeller: 0,
  qtdSellerNotRegister: 0,
  qtdSaleNotSeller: 0,
  percSale: 0,
};

/**
 * The contents are plain strings and not template literals: nothing is evaluated here, and
 * FigureCards receives the text together with data. With 3 and 10 the first card is meant to read
 * "3 de 10". The compiler does not check the field names inside these strings, so a renamed
 * summary field must be changed here by hand.
 */
const CARDS = [
  {
    title: "Qtd. de lojas sem vendas incentivadas",
    content: "${data.qtdStoreNotSale} de ${data.qtdStoreSale}",
    leftFooter: "Lojas que não realizaram vendas no mês das campanhas ativas",
    icon: "store",
  },
  {
    title: "Qtd. de vendedores sem cadastro",
    content: "${data.qtdSellerNotRegister.toLocaleString()} de ${data.qtdSeller.toLocaleString()}",
    leftFooter: "Vendedores que não se cadastraram no aplicativo",
    icon: "person",
  },
  {
    title: "Qtd. de vendas incentivadas de vendedor sem aceite",
    content: "${data.qtdSaleNotSeller.toLocaleString()}",
    leftFooter: "Vendas de vendedores que não aceitaram campanha",
    icon: "trending_down",
  },
  {
    title: "% de vendas aguardando aceite do vendedor",
    content: "${data.percSale.toLocaleString()}%",
    leftFooter: "Vendedores sem aceite / Vendedores com aceite",
    icon: "hourglass_empty",
  },
];

/** How the stores of the networks took up the incentivised sales in one month. */
export const MerchantAdoptionSummary = () => (
  <CompanyOnly>{(companyId) => <Adoption companyId={companyId} />}</CompanyOnly>
);

/**
 * Being an observer, it renders again when the observable period it reads changes, and both
 * requests follow.
 */
const Adoption = observer(function Adoption({ companyId }: { companyId: number }) {
  const period = usePeriod();
  // One value serves the summary and the grid; deriving it separately for each could let them
  // drift apart.
  const acceptAt = period.year + period.month;
  // A change of month or company loads the summary again.
  const summary = useLoad(() => merchantDataCacheStore.resume(acceptAt, companyId), [acceptAt, companyId]);
  // After a failed load the cards get an empty object instead of zeros, because zeros would look
  // like a real result. A summary that is being replaced is passed on with its outdated flag. The
  // grid fetches its own rows, so it does not depend on the summary having succeeded.
  return (
    <Center>
      <LoadFailures />
      <FigureCards
        cards={CARDS}
        data={summary.errorMessage ? {} : (summary.answer ?? ZEROS)}
        outdated={summary.outdated}
      />
      <DataGridFetch
        store={merchantDataCacheStore}
        filter={{ companyId, acceptAt }}
        searchableFields={["storeName", "storeCnpj", "storeInitials", "storeDDD"]}
        orderBy="id desc"
        height={665}
        titleBar={<PeriodNavigator period={period} />}
      >
        <DataGridColumn title="Rede" field="merchantName" />
        <DataGridColumn title="PDV" field="storeName" />
        <DataGridColumn title="CNPJ" field="storeCnpj" />
        <DataGridColumn title="Regional" field="storeRegional" />
        <DataGridColumn title="UF" field="storeInitials" />
        <DataGridColumn title="Município" field="cityName" />
        <DataGridColumn title="DDD" field="storeDDD" />
        <DataGridColumn title="Qtd. total de vendedores com venda no mês" field="totalSellerPre" />
        <DataGridColumn title="Qtd. vendedores cadastrados no app" field="totalSeller" />
        <DataGridColumn
          title="Qtd. vendedores com aceite em pelo menos uma campanha"
          field="totalSellerAcc"
        />
        <DataGridColumn title="Qtd. total de vendas incentivadas" field="totalSale" />
        <DataGridColumn title="Qtd. vendedores sem aceite com vendas incentivadas" field="totalNotUser" />
        <DataGridColumn
          title="Qtd. vendas incentivadas de vendedores sem cadastro"
          field="totalNotUserSale"
        />
      </DataGridFetch>
    </Center>
  );
});
