/*
 * Lists the redemptions of the chosen vendor, newest id first, and opens one on a click.
 * VendorOnly supplies the company id for the filter. Award and price are drawn through redeemed,
 * so that options and participants' own values fill the same columns.
 */
import { DataGridColumn, DataGridFetch, figure, type Model, ResourceLoader, useRouter } from "@trevon/core";
import { AddButton, Span, VendorOnly } from "components";
import { type AwardExchange, awardExchangesStore } from "stores";
import { redeemed } from "./redeemed";

/**
 * Turns a function of award and price into a column's render function: it skips the first two
 * arguments and hands on what redeemed finds in the row. The result type stays open, since columns
 * return elements, texts or plain numbers.
 */
const cell =
  <T,>(draw: (what: ReturnType<typeof redeemed>) => T) =>
  (_: unknown, __: string, exchange: Model<AwardExchange>) =>
    draw(redeemed(exchange.attributes));

/** The redemptions of the current vendor's participants. */
export function AwardExchangeList() {
  const router = useRouter();
  // The price has two columns: the screen gets formatted text, the export a bare number, so that
  // 91.8 stays a numeric cell. The field paths name the option, but render also covers a
  // participant's own value.
  return (
    <VendorOnly>
      {({ companyId }) => (
        <Span>
          <DataGridFetch
            store={awardExchangesStore}
            filter={{ companyId }}
            orderBy="id desc"
            searchableFields={["name", "clientCpf", "sellerCpf"]}
            controlBar={<AddButton label="Adicionar produto" />}
            onItemClick={router.pushSubpage}
          >
            <DataGridColumn title="Id" field="id" width={70} />
            <DataGridColumn
              title="Imagem"
              width={80}
              noExport
              render={cell(
                ({ award }) => award?.picture && <img src={ResourceLoader.load(award.picture)} alt="" />,
              )}
            />
            {/* A column without a field is not exported. */}
            <DataGridColumn
              title="Prêmio"
              field="awardOption.award.name"
              render={cell(({ award }) => award?.name)}
            />
            <DataGridColumn title="Preço" width={90} numeric render={cell(({ price }) => figure(price))} />
            <DataGridColumn
              title="Preço"
              field="awardOption.price"
              onlyExport
              render={cell(({ price }) => Number(price))}
            />
            <DataGridColumn title="Status" field="awardStatus.description" />
            <DataGridColumn title="Data da Troca" field="created" formatter="dateTime" />
            <DataGridColumn title="User" field="user.name" />
            <DataGridColumn title="User Cpf" field="user.cpf" />
          </DataGridFetch>
        </Span>
      )}
    </VendorOnly>
  );
}
