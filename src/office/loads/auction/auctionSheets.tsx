/*
 * Describes the three sheets of the auction room as plain data: the type that is sent along with a
 * file, the texts and icon for the list, and the columns for the help. The component that shows
 * them reads everything from here, so another entry appears in the list without further change
 * there. The column descriptions only inform the user; nothing here checks a file against them.
 * The texts are built once, when the module loads, including the e-mail address for images.
 */
import Gavel from "@mui/icons-material/GavelOutlined";
import People from "@mui/icons-material/PeopleAltOutlined";
import Stars from "@mui/icons-material/StarsOutlined";
import type { ReactNode } from "react";
import { auctionImagesEmail } from "shared/settings";

/**
 * Turns an object of column name and description into the list that the help takes. The columns
 * keep the order in which they are written, as JavaScript keeps it for keys that are not whole
 * numbers.
 */
const columns = (descriptions: Record<string, ReactNode>) =>
  Object.entries(descriptions).map(([name, description]) => ({ name, description }));

/**
 * A description with its allowed values as a list, which is why columns accepts nodes and not just
 * text. The values serve as React keys too, so they must differ within one call.
 */
const oneOf = (text: string, ...values: string[]) => (
  <>
    {text}
    <ul>
      {values.map((value) => (
        <li key={value}>{value}</li>
      ))}
    </ul>
  </>
);

/**
 * The name of this constant is also a column name: the sheets include it by shorthand, as REGIONAL
 * with this text. Renaming it would rename the column in the help of all three sheets.
 */
const REGIONAL = "Valor padrão informado previamente.";

/** The sheets that the auction room reads. */
export const auctionSheets = [
  {
    type: "USER",
    title: "Usuários",
    subtitle: "Planilha para criação, edição ou exclusão de usuários",
    Icon: People,
    required: columns({
      EMAIL: "E-mail utilizado para acesso na plataforma, deve ser único para cada usuário.",
      NOME: "Nome completo do usuário.",
      ACAO: oneOf(
        "Define qual ação será realizada durante a carga, com os seguintes valores padrões:",
        "CRIAR - Utilizado para adicionar novos usuários na plataforma. Caso o usuário já exista, será atualizado",
        "ATUALIZAR - Utilizado para atualizar informações de usuários. Caso o usuário não exista, será criado",
        "DELETAR - Utilizado para remover usuários da sala de leilão ",
      ),
      REGIONAL,
      IDENTIFICACAO:
        "Código de identificação do usuário. Deve ser um valor único, pois será utilizado posteriormente para entrega de pontuação.",
    }),
    optional: columns({ CPF: "CPF do usuário.", CONTATO: "Telefone de contato do usuário." }),
  },
  {
    type: "BID",
    title: "Leilões",
    subtitle: "Planilha para criação de novos leilões",
    Icon: Gavel,
    required: columns({
      NOME_PRODUTO: "Nome do produto leiloado.",
      NOME_IMAGEM: `Imagem do produto leiloado. Todas as imagens devem ser enviadas por e-mail para ${auctionImagesEmail || "o suporte"} com o respectivo nome informado nessa coluna.`,
      DATA_FINAL: "Data de encerramento do leilão.",
      REGIONAL,
    }),
    optional: columns({
      VALOR_MINIMO: "Valor inicial para lances. Caso não seja informado, o valor padrão é 1.",
      QUANTIDADE: "Quantidade de um mesmo produto para leilão. Caso não seja informado, o valor padrão é 1",
      DATA_INICIO:
        "Data que o leilão comecará a ser apresentado na plataforma. Caso não seja informado, o leilão será apresentado na plataforma logo após cadastro.",
    }),
  },
  {
    type: "POINT",
    title: "Pontos",
    subtitle: "Planilha para distribuição de pontos",
    Icon: Stars,
    required: columns({
      IDENTIFICACAO: "Código de identificação do usuário, enviado durante cadastro de usuário.",
      PONTOS: "Total de pontos que devem ser distribuídos para o usuário.",
      ACOMULADO: oneOf(
        "Valores padrões:",
        "SIM - Deve ser usado sempre que a pontuação for o valor total que o usuário deve possuir.",
        "NÃO - Deve ser usado sempre que a pontuação for parcial, ou seja, um valor que deverá ser creditado ao total existente atualmente.",
      ),
      REGIONAL,
    }),
    optional: columns({
      DATA_DESCONTAR:
        "Todos os leilões ocorridos, no qual o usuário foi o vencedor, a partir da data informada, serão considerados para descontar a pontuação disponível para uso do usuário. Caso nenhuma data seja informada, não haverá descontos.",
    }),
  },
] as const;

/**
 * One of the entries above. As they are constant, type stays one of "USER", "BID" or "POINT"
 * instead of any string, and a new entry widens the union by itself.
 */
export type AuctionSheet = (typeof auctionSheets)[number];
