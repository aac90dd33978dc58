import { apiClient, apiHost, Failure } from "@trevon/core";

interface Company {
  company_id: number;
  /** The company is a network. */
  merchant_mode?: boolean;
}
interface Window extends Company {
  date_start: string;
  date_end: string;
}

const ask = <T>(path: string, query: Company): Promise<T> => apiClient().get(path, query).promise;
/** Some sales lack what they are grouped by. */
const known = (names: (string | null)[]) => names.filter((name) => name !== null);
const names = async (path: string, query: Window) =>
  known((await ask<{ name: string | null }[]>(path, query)).map(({ name }) => name));

/** What the filters of the dashboards offer. */
export const filterChoices = {
  salesRegionals: (query: Window) => names("re-sales-days/distinct-regional", query),
  invoiceRegionals: (query: Window) => names("invoice-data/distinct-regional", query),
  networks: async (query: Company) => known(await ask("re-sales-days/distinct", query)),
  async sellers(query: Window) {
    const path = "re-sales-days/distinct-cpf-and-codigo-loja";
    const { cpfs, codigos } = await ask<Record<"cpfs" | "codigos", (string | null)[]>>(path, query);
    // People search the whole CPF, which may be kept as a number. The codes go back as they came.
    return { cpfs: known(cpfs).map((cpf) => String(cpf).padStart(11, "0")), codigos: known(codigos) };
  },
};

/** Where the backend draws one of its own charts. The route lies beside the API and knows no login. */
export async function embeddedChartAddress(chart: number): Promise<string> {
  const slow = new AbortController();
  setTimeout(() => slow.abort(), 30_000);
  const answer = await fetch(`${apiHost()}/embed-chart/${chart}`, { signal: slow.signal })
    .then((response) => response.json())
    .catch(() => null);
  if (answer?.iframeUrl) return answer.iframeUrl;
  const message = answer?.error?.message ?? "Não foi possível carregar o gráfico. Tente novamente.";
  throw new Failure({ message, statusCode: 0 });
}
