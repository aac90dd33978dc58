/**
 * Holds a few fixed pages by path and renders them as small HTML documents. `outsidePage` looks a
 * path up and hands its title and paragraphs to `page`, which can also be called directly; null
 * means that no page has this path.
 */
const pages: Record<string, [title: string, ...paragraphs: string[]]> = {
  "hc/pt-br": [
    "Central de ajuda",
    "<b>Quando os pontos de uma venda entram?</b><br>Assim que ela é validada. Acompanhe em Histórico, na aba Vendas.",
    "<b>Como troco os meus pontos?</b><br>Em Prêmios, escolha o prêmio e o valor, e confirme com a sua senha.",
    "<b>Mudei de loja. E agora?</b><br>Informe a nova loja em Perfil, Onde trabalho.",
  ],
  terms: ["Termos de uso", "Os pontos são pessoais e valem enquanto durar o programa de incentivo."],
  privacy: ["Privacidade de dados", "Os seus dados servem para validar vendas e entregar prêmios."],
  chat: ["Atendimento", "Olá! Nossa equipe responde de segunda a sexta, das 9h às 18h."],
};

/** Stands in for a page of another site that the application links to. */
export function outsidePage(path: string) {
  // Only own keys count, so a path like "constructor" gives null and not an inherited member.
  return Object.hasOwn(pages, path) ? page(...pages[path]!) : null;
}

export function page(title: string, ...paragraphs: string[]) {
  // Title and paragraphs are inserted as HTML, which is what makes the bold questions of the help
  // page work.
  const html = `<!doctype html><html lang="pt-BR"><meta name="viewport" content="width=device-width">
    <title>${title}</title><body style="max-width:600px;margin:auto;padding:16px;font:16px/1.5 sans-serif">
    <h1>${title}</h1><p>${paragraphs.join("<p>")}<p><small>Página de exemplo do ambiente de testes.</small>`;
  return new Response(html, { headers: { "Content-Type": "text/html; charset=utf-8" } });
}
