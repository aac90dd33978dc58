/*
 * Renders one invoice of a sale as a read-only card. The invoice's own facts come first, then the
 * parts read out of its code, then a block for each invoice check with its products. Everything
 * comes from the `invoice` prop and nothing is loaded here, so the relations must already be on
 * the sale when it arrives.
 */
import { Divider, Link } from "@mui/material";
import { CurrencyFormatter, KnownTimeFormatter, ResourceLoader } from "@trevon/core";
import { FormHeader, InfoBox } from "components";
import { Fragment } from "react";
import type { SaleInvoice } from "stores";
import { Card, Facts } from "../cards";

/**
 * Checks and products are optional, and a missing list renders no block. The error row is `false`
 * instead of a pair unless the raw result has both `error` and `message`.
 */
export function InvoiceCard({ invoice }: { invoice: SaleInvoice }) {
  const { picturePath, codeMonth, codeYear } = invoice;
  // Without a path the link is not built and the row gets the falsy path itself.
  const picture = picturePath && (
    <Link color="secondary" href={ResourceLoader.load(picturePath)} target="_blank" rel="noreferrer">
      Clique aqui para visualizar
    </Link>
  );
  return (
    <Card title="Consulta Nota Fiscal">
      <Facts
        of={[
          ["Id", invoice.id],
          ["Imagem", picture],
          ["Código", invoice.code],
        ]}
      />
      <FormHeader>Informações extraidas do código</FormHeader>
      <Facts
        of={[
          ["CNPJ", invoice.codeCnpj],
          ["Mês/Ano", codeMonth && `${codeMonth}/${codeYear}`],
          ["Código Estado", invoice.codeStateId],
          ["Tipo", invoice.codeType],
        ]}
      />
      {invoice.invoiceChecks?.map(({ id, status, rawResult, purchaseDate, invoiceProducts }) => (
        <Fragment key={id}>
          <FormHeader>InvoiceCheck: {id}</FormHeader>
          <Facts
            of={[
              ["Status", status],
              Boolean(rawResult?.error && rawResult.message) && ["Mensagem erro", rawResult?.message],
              ["Data", KnownTimeFormatter(purchaseDate)],
            ]}
          />
          <FormHeader>Produtos</FormHeader>
          <Divider />
          {invoiceProducts?.map(({ id, description, value, knownProductAlias: alias }) => (
            <InfoBox
              key={id}
              title={`Descrição ${id}`}
              value={`${description} - ${CurrencyFormatter(value)}`}
              secondaryTitle="Alias"
              secondaryValue={
                alias?.knownProduct
                  ? `${alias.knownProduct.name} | ${alias.matchDescription ?? ""}`
                  : "Alias não identificado"
              }
            />
          ))}
        </Fragment>
      ))}
    </Card>
  );
}
