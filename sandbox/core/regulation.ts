/*
 * Builds the rules of a campaign, in Portuguese, as one flat list of paragraphs that starts with a
 * title heading. The chapters are first written as nested tuples and then flattened in the order
 * in which they stand. The campaign's title is the only input, so two campaigns differ only in the
 * top heading and in the first sentence of chapter 1. Nothing is laid out or stored here: the
 * caller gets plain data, with headings marked by a flag.
 */
import type { Paragraph } from "./pdf.ts";

/** The regulation of a campaign, as a participant would read it. */
export function regulation(title: string): Paragraph[] {
  // The first string of each tuple is the chapter's heading and the others are its paragraphs; the
  // type demands the heading but would accept a chapter without paragraphs. The chapter numbers
  // are typed into the headings, so inserting or moving a chapter means renumbering the rest by
  // hand. Terms such as 90 days, 30 days or 12 months are fixed text too: no setting of a campaign
  // changes them.
  const chapters: [heading: string, ...paragraphs: string[]][] = [
    [
      "1. Objetivo",
      `A campanha de incentivo "${title}" reconhece os profissionais de vendas das lojas participantes pelos resultados obtidos com os produtos anunciados no aplicativo.`,
      "A participação é voluntária e gratuita. Ela não depende de sorte nem obriga o participante a comprar qualquer produto.",
    ],
    [
      "2. Quem pode participar",
      "Podem participar vendedores, gerentes e promotores maiores de 18 anos, com cadastro ativo no aplicativo, que trabalhem em uma das lojas convidadas durante o período da campanha.",
      "O participante deve manter atualizados os seus dados pessoais e o seu local de trabalho. Vendas registradas em nome de outra pessoa ou de outra loja são recusadas.",
      "Não podem participar funcionários da empresa anunciante e da empresa que administra o aplicativo, nem os seus parentes de primeiro grau.",
    ],
    [
      "3. Período",
      "A campanha vale entre as datas de início e de término mostradas no aplicativo. Só contam as vendas realizadas e registradas dentro desse período.",
      "O anunciante pode prorrogar, suspender ou encerrar a campanha antes do prazo. Nesse caso, os participantes são avisados no aplicativo, e as vendas já registradas são premiadas conforme este regulamento.",
    ],
    [
      "4. Como participar",
      "O participante aceita a campanha no aplicativo, vende os produtos anunciados e registra cada venda com os dados pedidos: número da nota fiscal, código do produto, CPF do consumidor ou número da linha, conforme a campanha.",
      "Cada venda pode ser registrada uma única vez. Quando a mesma venda é registrada por duas pessoas, vale o primeiro registro aprovado.",
      "O participante deve guardar uma cópia da nota fiscal por 90 dias, pois ela pode ser solicitada durante a validação.",
    ],
    [
      "5. Validação das vendas",
      "As vendas registradas são comparadas com as informações enviadas pelas redes e pelo anunciante. O resultado aparece no histórico do aplicativo como em validação, aprovada ou recusada.",
      "Vendas canceladas, devolvidas ou com dados incorretos são recusadas. O participante pode pedir uma nova análise pelo atendimento do aplicativo em até 30 dias após a recusa.",
    ],
    [
      "6. Premiação",
      "Cada venda aprovada gera os pontos indicados no aplicativo para o produto vendido. Quando a campanha tem meta, os pontos só são liberados depois que a meta é atingida.",
      "Os pontos podem ser trocados pelos prêmios do catálogo, valem por 12 meses a partir do crédito e não podem ser transferidos a outras pessoas.",
      "Nas campanhas com ranking, em caso de empate fica à frente quem atingiu primeiro a pontuação final.",
      "Os tributos devidos sobre os prêmios são recolhidos conforme a legislação em vigor.",
    ],
    [
      "7. Exclusão de participantes",
      "É excluído da campanha, e perde os pontos obtidos nela, o participante que registrar vendas falsas, usar documentos de terceiros sem autorização ou tentar burlar as regras de qualquer outra forma.",
    ],
    [
      "8. Dados pessoais",
      "Os dados dos participantes são usados para administrar a campanha, validar as vendas e entregar os prêmios, de acordo com a Lei Geral de Proteção de Dados. O participante pode consultar, corrigir ou pedir a exclusão dos seus dados pelo atendimento do aplicativo.",
    ],
    [
      "9. Disposições gerais",
      "Ao aceitar a campanha, o participante declara que leu este regulamento e que concorda com ele. Os casos não previstos são decididos pelo anunciante em conjunto com a administração do aplicativo.",
      "Dúvidas podem ser enviadas pelo menu Fale Conosco do aplicativo.",
    ],
  ];
  // Each tuple is split again into its heading and the remaining texts, and flatMap puts them on
  // one level. Chapter 1 has a heading and two paragraphs and so gives three entries; the whole
  // list has 30: the title, 9 headings and 20 paragraphs. Ordinary paragraphs carry no heading
  // field at all, rather than false.
  return [
    { text: `Regulamento - ${title}`, heading: true },
    ...chapters.flatMap(([heading, ...texts]) => [
      { text: heading, heading: true },
      ...texts.map((text) => ({ text })),
    ]),
  ];
}
