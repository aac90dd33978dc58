/*
 * Answers a request for a report by its name: the name decides which rows are read from the
 * database, and its ending decides whether they leave as text or as a workbook. Nothing is stored,
 * so each request builds the rows anew. A name that has none of the three known forms ends in a
 * 404.
 */
import writeFile from "write-excel-file/universal";
import type { Database } from "../core/database.ts";
import { fail } from "../core/failure.ts";
import { peopleOf } from "./facts.ts";
import { date, exchangesOf, priceOf, salesOfMonth } from "./reports.ts";

type Lines = (string | number | null | undefined)[][];

const BRANTEL = 3;

/** The files in which Brantel's reports of the years before 2019 are kept. */
export async function oldReport(db: Database, name: string): Promise<Response> {
  const lines = linesOf(db, name) ?? fail(404, `O arquivo ${name} não existe.`);
  const headers = { "Content-Type": "application/octet-stream", "Content-Disposition": "attachment" };
  // The byte order mark lets Excel read the accents as UTF-8, and join leaves an empty cell for
  // null or undefined.
  if (name.endsWith(".csv"))
    return new Response(`\ufeff${lines.map((line) => line.join(";")).join("\r\n")}`, { headers });
  return new Response(await writeFile(lines).toBlob(), { headers });
}

function linesOf(db: Database, name: string): Lines | undefined {
  const [, month, year] = /^RRP-BRANTEL-(\d\d)-(\d{4})\.csv$/.exec(name) ?? [];
  if (month) {
    // No companyId goes into the query, so this filter alone keeps the sales of other companies
    // out.
    const sales = salesOfMonth(db, { year, month }).filter(({ campaign }) => campaign.companyId === BRANTEL);
    return [
      ["DATA", "NOME", "CPF", "PRODUTO", "PONTOS"],
      ...sales.map(({ sale, user, product, points }) => [
        date(sale.created),
        user.name,
        user.cpf,
        product?.name,
        points,
      ]),
    ];
  }
  const users = peopleOf(db, BRANTEL).map(({ user }) => user);
  if (name === "USUARIOS-BRANTEL-2018.csv") {
    return [["NOME", "CPF", "EMAIL"], ...users.map(({ name, cpf, email }) => [name, cpf, email])];
  }
  if (name !== "TROCAS-BRANTEL-2018.xlsx") return undefined;
  return [
    ["NOME", "CPF", "PONTOS"],
    ...users.flatMap(({ id, name, cpf }) =>
      exchangesOf(db, id).map((exchange) => [name, cpf, priceOf(db, exchange)]),
    ),
  ];
}
