/*
 * Serves an invented yearly chart in two steps. A call with the chart id alone answers with the
 * address of its view, built on the host of the request; a call with a second path part answers
 * with the page itself, an SVG of twelve bars. An id that is not a key of `titles`, or none at
 * all, ends in a 404 first.
 */
import { fail } from "./failure.ts";

const titles: Record<string, string> = {
  1: "Vendas registradas",
  2: "Vendas aprovadas",
  3: "Novos cadastros",
  4: "Acessos ao aplicativo",
  7: "Aceites de campanhas",
  10: "Pontos distribuídos",
  11: "Prêmios resgatados",
  14: "Atendimentos",
};
const months = "Jan Fev Mar Abr Mai Jun Jul Ago Set Out Nov Dez".split(" ");

/** "/embed-chart/7" names the address of a chart, and "/embed-chart/7/view" is that chart, of invented figures. */
export function embeddedChart({ url }: Request, [chart = "", view]: string[]) {
  if (!Object.hasOwn(titles, chart)) fail(404, "Gráfico não encontrado.");
  if (!view) return { iframeUrl: new URL(`/embed-chart/${chart}/view`, url).href };
  const columns = months.map((month, i) => {
    const value = Math.round(420 + 32 * i + 110 * Math.sin(i + Number(chart)));
    const [x, top] = [70 + i * 74.5, 490 - value * 0.44];
    return `<rect x="${x - 24}" y="${top}" width="48" height="${490 - top}" rx="3" fill="#2f7de1"/>
      <text x="${x}" y="${top - 8}">${value}</text><text x="${x}" y="512">${month}</text>`;
  });
  const page = `<!doctype html><html lang="pt-BR"><title>${titles[chart]}</title><body style="margin:0">
    <svg viewBox="0 0 960 540" text-anchor="middle" fill="#3d4249"
      style="display:block;width:100%;height:100vh;border-radius:12px;background:#fff;font:14px sans-serif">
      <text x="480" y="48" font-size="22" font-weight="700">${titles[chart]}</text>${columns.join("")}
    </svg></body></html>`;
  return new Response(page, { headers: { "Content-Type": "text/html; charset=utf-8" } });
}
