/*
 * Holds the texts for the tables a sheet can be loaded into: the menu label, the dialog's headings
 * and the help on columns. It is a function because the hierarchy entry depends on the argument,
 * while the other entries are the same for either value. The Record type demands an entry for each
 * ChangeTable, and the order of the keys is also the order of the menu that is built from them.
 */
import type { ColumnHelp } from "components";
import type { ComponentProps } from "react";
import type { ChangeTable } from "stores";

interface VersionTable {
  label: string;
  title: string;
  subtitle: string;
  /**
   * Left out for ValidatorBase, and the dialog then shows no column help. The type is taken from
   * the component's props, so the two cannot drift apart unnoticed.
   */
  help?: ComponentProps<typeof ColumnHelp>;
}

/**
 * Shared by loading and removing a version, so both report a failure under the same title.
 */
export const PROCESSING_FAILED = { title: "Erro no processamento" };

/**
 * Used by the hierarchy by store, the participating stores and the categories, so an edit here
 * changes the help of all three.
 */
const STORE = { name: "CNPJ ou CODIGO", description: "Identificador única da loja" };
/**
 * Takes the place of STORE when byNetwork is true: the required hierarchy columns are then CPF,
 * NIVEL and NOME_REDE.
 */
const NETWORK = { name: "NOME_REDE", description: "Nome curto da rede" };

/** What a sheet can be loaded into. The rows of a hierarchy name stores, or else networks. */
export const versionTables = (byNetwork = false): Record<ChangeTable, VersionTable> => ({
  Manager: {
    label: "Hierarquia",
    title: `Carga de hierarquia por ${byNetwork ? "rede" : "loja"}`,
    subtitle: "Insira abaixo a planilha com dados de hierarquia para lojas ou redes",
    help: {
      required: [
        { name: "CPF", description: "CPF do gerente" },
        { name: "NIVEL", description: "Nível de 1 à 100" },
        byNetwork ? NETWORK : STORE,
      ],
      optional: [
        { name: "NOME", description: "Nome do gerente" },
        { name: "PRIORIDADE", description: "Prioridade para usuários dentro de um mesmo nível" },
      ],
    },
  },
  Validity: {
    label: "Lojas Participantes",
    title: "Carga de lojas participantes",
    subtitle:
      "Caso o acesso as campanhas seja limitado, é possível criar uma carga com as lojas que podem paticipar das campanhas",
    help: {
      columns: [
        STORE,
        { name: "BLOQUEAR_VALIDACAO", description: "Marcar como bloqueada para validação, sim ou não" },
      ],
    },
  },
  StoreCategory: {
    label: "Categorias",
    title: "Carga de categorias",
    subtitle:
      "Carga para definir categorias para organizar as lojas, essa informação é exibida nos relatórios e dashboard",
    help: {
      columns: [
        STORE,
        { name: "NOME", description: "Nome da categoria" },
        { name: "NIVEL", description: "Nível da categoria" },
      ],
    },
  },
  ValidatorBase: {
    label: "Base Validadora",
    title: "Base Validadora (Padrão Vek)",
    subtitle: "Arquivo enviado pelo fornecedor contendo hierarquia, categorias e lojas participantes",
  },
});
