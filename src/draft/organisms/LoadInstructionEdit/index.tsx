/*
 * The dialog in which a user says how an uploaded sheet is to be loaded. All edits sit in one
 * state object that begins from the record and begins anew when another record object arrives. A
 * change of tab goes out through onChangeTab, whose reply brings the columns of that sheet or an
 * error. Saving turns the edits into their stored form, and what is incomplete is told in a snack
 * bar instead of being sent.
 */
import { Alert, Button, CircularProgress, MenuItem, Typography } from "@mui/material";
import { UserStore } from "@trevon/core";
import Dialog from "draft/molecules/Dialog";
import Select from "draft/molecules/Select";
import SnackBarAlert from "draft/molecules/SnackBarAlert";
import { type ReactNode, useState } from "react";
import type { LoadFilter, LoadInstruction, LoadInstructionPayload } from "stores";
import { type CustomColumn, readColumns, writeColumns } from "./customColumns";
import { InstructionParagraph } from "./InstructionParagraph";
import { LoadColumnsEditor } from "./LoadColumnsEditor";
import { LoadFilterEditor } from "./LoadFilterEditor";
import { useStyles } from "./styles";
import { writeFilter } from "./writeFilter";

/**
 * Called by the owner of the dialog once the tab has been read. An error takes precedence over
 * columns.
 */
export type TabReply = (answer: { sheetColumns?: string[]; error?: string }) => void;

interface Props {
  open: boolean;
  loadInstruction?: LoadInstruction | null;
  /** A call of the service is running. */
  busy?: boolean;
  onClose: () => void;
  onSubmit: (payload: LoadInstructionPayload) => void;
  /** Without a reply the columns of the former sheet stay on offer. */
  onChangeTab: (tab: number, reply: TabReply) => void;
  /** What the caller tells meanwhile: outside the dialog it would be hidden from screen readers. */
  message?: ReactNode;
}

interface Edits {
  /** The record that they began from. */
  record: LoadInstruction;
  /**
   * The position in the record's tabs, counted from 0.
   */
  tab: number;
  /**
   * While set, it takes the place of the columns and the filter and blocks saving.
   */
  tabError?: string;
  sheetColumns: string[];
  columns: CustomColumn[];
  /**
   * Null means that no lines are filtered out.
   */
  filter: LoadFilter | null;
}

/**
 * One constant object for the case without a record. The edits are renewed whenever the record is
 * a different object, so a fresh literal at each render would renew them without end.
 */
const NO_RECORD: LoadInstruction = { key: "", hash: "", filename: "", tabs: [], sheetColumns: [] };

/**
 * Hints for the reader; nothing here checks the columns against them.
 */
const PRE_SALES_COLUMNS = [
  "Colunas obrigatórias: cpf ou codigo_vendedor, cnpj ou codigo_loja,descricao_produto e data_venda.",
  "Colunas Opcionais: id_venda, nome_vendedor, telefone, email, codigo_produto, input_detail, quantidade_produto, marca_produto e preco_produto",
];
const FILTER_EFFECT =
  "Apenas as linhas do arquivo que atenderam a condição definida seguiram para o sistema durante o processamento.";
const PRE_SALES_REJECTS = "As linhas rejeitadas serão registradas na presaleReject";

/** A record without `data` goes on with the sheet and the columns that were being edited. */
function begin(record: LoadInstruction, before?: Edits): Edits {
  // The filter and the sheet columns come from the record in either case, unlike the tab and the
  // columns.
  const { data, filter = null, sheetColumns } = record;
  // Without data and without former edits the spread is empty, so the defaults apply: tab 0 and no
  // columns.
  const { tab = 0, columns = [] } = data
    ? { tab: Number(data.tab ?? 0), columns: readColumns(data.columns) }
    : { ...before };
  // tabError is left out on purpose of the result, so a new record also clears the error of the
  // former tab.
  return { record, tab, columns, filter, sheetColumns: sheetColumns ?? [] };
}

/** Says how an uploaded sheet is read: which tab, with which columns of our own, and only which lines. */
export default function LoadInstructionEdit({
  open,
  loadInstruction,
  busy,
  onClose,
  onSubmit,
  onChangeTab,
  message,
}: Props) {
  const { classes } = useStyles();
  const record = loadInstruction ?? NO_RECORD;
  // Given as a function so that begin runs for the first render and not again at each later one.
  const [edits, setEdits] = useState(() => begin(record));
  const [problem, setProblem] = useState<string | null>(null);
  // Setting state while rendering makes React render again at once, before the children see edits
  // of the old record. The condition ends it: the new edits carry the new record.
  if (edits.record !== record) setEdits(begin(record, edits));

  const { id, key, hash, tabs } = record;
  const { tab, tabError, sheetColumns, columns, filter } = edits;
  const isPreSales = key === "PRE_SALES";
  // Merges into the latest state, not that of the render in which it was made. The reply to a
  // change of tab may come after further edits, which would otherwise be undone.
  const edit = (changes: Partial<Edits>) => setEdits((before) => ({ ...before, ...changes }));

  // The columns return to those stored in the record, dropping unsaved ones, while the filter
  // stays.
  const handleChangeTab = (tab: number) => {
    edit({ tab, columns: readColumns(record.data?.columns) });
    // An error leaves the former sheet columns as they were. A good answer clears the error, and
    // without a list it counts as a sheet with no columns.
    onChangeTab(tab, ({ error, sheetColumns = [] }) =>
      edit(error ? { tabError: error } : { tabError: undefined, sheetColumns }),
    );
  };
  const handleSubmit = () => {
    try {
      // writeColumns and writeFilter throw at the first thing missing, before onSubmit is called,
      // so nothing incomplete leaves the dialog. Columns are checked first, so their problem is
      // told before that of the filter.
      const data = { columns: writeColumns(columns), tab };
      // A null filter is passed on as null and is not checked.
      onSubmit({ hash, key, sheetColumns, data, filter: filter && writeFilter(filter) });
      // Reached only when nothing was thrown, so a message from an earlier attempt disappears.
      setProblem(null);
    } catch (failure) {
      setProblem((failure as Error).message);
    }
  };

  // The key and the hash are shown for a real record, not for NO_RECORD, where they are empty.
  const title = (
    <>
      Instruções para carga de arquivos
      {loadInstruction && (
        <Typography
          variant="caption"
          component="div"
          color="textSecondary"
          sx={{ display: "flex", flexWrap: "wrap", columnGap: 2 }}
        >
          <span>Chave: {key}</span> <span>Hash: {hash}</span>
        </Typography>
      )}
    </>
  );
  // A record with an id is already stored, hence "Atualizar" in place of "Criar".
  const actions = (
    <>
      <Button onClick={onClose}>Cancelar</Button>
      <Button variant="contained" disabled={Boolean(tabError) || UserStore.adminLogin} onClick={handleSubmit}>
        {id ? "Atualizar" : "Criar"}
      </Button>
    </>
  );
  // Options are told apart by position, so tabs of equal name do no harm. A position that the
  // record's tabs lack, such as 3 among two tabs, is shown as no choice.
  const sheet = (
    <div className={classes.section}>
      <InstructionParagraph title="Aba do arquivo: " text="Selecione a aba do arquivo" />
      <Select
        size="small"
        inputProps={{ "aria-label": "Aba do arquivo" }}
        value={tabs?.[tab] === undefined ? null : tab}
        onChange={handleChangeTab}
      >
        {tabs?.map((name, position) => (
          <MenuItem key={position} value={position}>
            {name}
          </MenuItem>
        ))}
      </Select>
    </div>
  );
  // The part that depends on a sheet that could be read. An added filter starts with three empty
  // texts, which writeFilter refuses one after the other until they are filled in.
  const reading = (
    <>
      <div className={classes.section}>
        <InstructionParagraph
          title="Colunas Personalizadas: "
          text="Defina as colunas necessárias para ajustar o arquivo anexado ao processamento de vendas."
          observations={isPreSales ? PRE_SALES_COLUMNS : []}
        />
        <LoadColumnsEditor
          value={columns}
          sheetColumns={sheetColumns}
          onChange={(columns) => edit({ columns })}
        />
      </div>
      <div className={classes.section}>
        <InstructionParagraph
          title="Filtro: "
          text="Defina um filtro que será aplicado a todo o conteúdo do arquivo."
          observations={[FILTER_EFFECT + (isPreSales ? PRE_SALES_REJECTS : "")]}
        />
        {filter ? (
          <LoadFilterEditor
            filter={filter}
            sheetColumns={sheetColumns}
            onChange={(filter) => edit({ filter })}
          />
        ) : (
          <Button
            variant="outlined"
            title="Adicionar Filtro"
            className={classes.add}
            onClick={() => edit({ filter: { column: "", operator: "", value: "" } })}
          >
            Adicionar Filtro
          </Button>
        )}
      </div>
    </>
  );

  // The choice of tab stays visible beside a tab error, so that the user can move on to another
  // tab. While busy, a spinner replaces the form and an empty span the buttons, so nothing can be
  // sent twice from here.
  return (
    <Dialog
      open={open}
      fullWidth
      maxWidth="md"
      title={title}
      actions={busy ? <span /> : actions}
      contentClass={classes.content}
      // Escape is for the menus within.
      onClose={(_, reason) => reason === "backdropClick" && onClose()}
    >
      <Typography variant="body2">
        Edite a instrução de carga para acrescentar colunas personalizadas ou sobrepor colunas com outros
        valores.
      </Typography>
      {busy ? (
        <CircularProgress aria-label="Carregando..." sx={{ mx: "auto", my: 8 }} />
      ) : (
        <>
          {sheet}
          {tabError ? (
            <Alert variant="outlined" severity="error">
              {tabError}
            </Alert>
          ) : (
            reading
          )}
        </>
      )}
      <SnackBarAlert
        open={problem !== null}
        severity="error"
        message={problem}
        onClose={() => setProblem(null)}
      />
      {message}
    </Dialog>
  );
}
