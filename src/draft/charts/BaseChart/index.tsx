import { Button, Paper, Typography } from "@mui/material";
import lazyPiece from "draft/molecules/lazyPiece";
import PeriodNavigator from "draft/molecules/PeriodNavigator";
import { type CSSProperties, type ReactNode, useEffect, useState } from "react";
import { useKept } from "shared/hooks/useKept";
import { makeStyles } from "tss-react/mui";
import { DataTable } from "./DataTable";
import { type ExportEntries, ExportMenu } from "./ExportMenu";
import { Legend, NARROW } from "./Legend";
import type { Draw, Part, Table } from "./options";

// Only the screens that draw a chart load the library.
const Plot = lazyPiece(() => import("./Plot"), <Waiting />);

/** The properties that the charts share. */
export interface FrameProps {
  title?: string;
  description?: string;
  /** Stands in for both. */
  customTitle?: { text: string; align?: CSSProperties["textAlign"] };
  /** In pixels, with title and legend. */
  chartHeight?: number;
  loading?: boolean;
  /** Stands in place of the drawing, with a button for `onRetry`. */
  errorMessage?: string | null;
  onRetry?: () => void;
  /** No surface of its own. */
  disablePaper?: boolean;
  /** Controls beside the title. */
  toolBar?: ReactNode;
  /** Names the period; without it the label does. */
  currentSelection?: string;
  currentLabel?: string;
  onBack?: () => void;
  onNext?: () => void;
}

interface Props<P extends Part> extends FrameProps {
  /** What there is to draw; nothing says that there is no data. */
  parts: readonly P[];
  /** Draws the parts that the reader has not switched off. */
  draw: (shown: readonly P[]) => Draw;
  table: (shown: readonly P[]) => Table;
  legend?: "bottom" | "right" | "keys" | "none";
  /** Names of parts that are switched off at first. */
  hidden?: readonly string[];
  hasPeriod?: boolean;
  noData?: ReactNode;
  /** Gets the position of the column. */
  onClick?: (position: number) => void;
  exportLabel?: string;
  exportEntries?: ExportEntries;
  /** Draws another frame around the chart. */
  frame?: (content: ReactNode, exportMenu: ReactNode) => ReactNode;
}

const useStyles = makeStyles()((theme) => ({
  root: {
    display: "flex",
    flexDirection: "column",
    width: "100%",
    minWidth: 0,
    boxSizing: "border-box",
    margin: 0,
    padding: theme.spacing(1, 0.5, 2, 2),
    breakInside: "avoid",
    container: "chart / inline-size",
  },
  plain: { background: "none", borderRadius: 0, padding: 0 },
  header: { display: "flex", alignItems: "flex-start", minHeight: 50 },
  // In a narrow card the controls go below the title.
  bar: {
    flex: 1,
    display: "flex",
    flexWrap: "wrap-reverse",
    alignItems: "center",
    gap: theme.spacing(0, 2),
    minWidth: 0,
  },
  tools: { display: "flex", flexWrap: "wrap", alignItems: "center", gap: theme.spacing(0, 1) },
  titles: { flex: "1 1 160px", order: 1, minWidth: 0, paddingTop: theme.spacing(1), textAlign: "right" },
  body: {
    flex: 1,
    display: "flex",
    gap: theme.spacing(1),
    position: "relative",
    paddingRight: theme.spacing(1.5),
    // However long the legend is, the card keeps its height.
    contain: "size",
  },
  column: { flexDirection: "column" },
  // Beside the legend as long as there is room for both.
  row: { [NARROW]: { flexDirection: "column" } },
  plot: { position: "relative", flex: "1 1 auto", minWidth: 0 },
  cover: {
    position: "absolute",
    inset: 0,
    display: "flex",
    flexDirection: "column",
    alignItems: "center",
    justifyContent: "center",
    textAlign: "center",
  },
  empty: { fontSize: 16, fontWeight: 300 },
  failure: { gap: theme.spacing(1.5), color: theme.palette.text.secondary },
  loading: {
    zIndex: 1,
    backgroundColor: theme.palette.background.paper,
    // Quick answers come without a flash.
    animation: "chart-loading 1ms 150ms both",
    "@keyframes chart-loading": { from: { opacity: 0 }, to: { opacity: 0.8 } },
  },
}));

function Waiting() {
  const { classes, cx } = useStyles();
  return (
    <div className={cx(classes.cover, classes.loading)} role="status">
      Carregando...
    </div>
  );
}

/**
 * What every chart does: title and controls, loading, no data, a legend that switches parts off, export, and
 * a table for those who do not see the drawing. The other charts only say what is drawn.
 */
export default function BaseChart<P extends Part>(props: Props<P>) {
  const { title = "", description = "", customTitle, chartHeight = 400, loading = false } = props;
  const { errorMessage, onRetry, noData = "Sem dados para o período selecionado" } = props;
  const { legend = "bottom", hidden = [], hasPeriod, exportLabel, exportEntries, frame } = props;
  const { classes, cx } = useStyles();
  const [switchedOff, setSwitchedOff] = useState(hidden);
  // The library travels while the figures do. Should it not arrive, the drawing says so.
  useEffect(() => void Plot.preload().catch(() => {}), []);

  // The next figures grow out of the last ones, which stay under the loading text meanwhile.
  const given = errorMessage ? { ...props, parts: [] } : props;
  const { parts, draw, table, onClick } = useKept(!loading || given.parts.length > 0, given);
  const shown = parts.filter(({ name }) => !switchedOff.includes(name));
  const isEmpty = parts.length === 0;
  const rows = table(shown);

  const content = (
    <div
      className={cx(classes.body, legend === "right" ? classes.row : classes.column)}
      style={{ minHeight: frame && chartHeight - 50 }}
    >
      <div className={classes.plot} style={{ minHeight: 0.45 * chartHeight }} aria-busy={loading}>
        {!isEmpty && (
          <>
            <Plot draw={draw(shown)} onClick={onClick} />
            <DataTable rows={rows} title={title} onClick={onClick} />
          </>
        )}
        {isEmpty && !loading && !errorMessage && (
          <div className={cx(classes.cover, classes.empty)}>{noData}</div>
        )}
        {errorMessage && !loading && (
          <div className={cx(classes.cover, classes.failure)} role="alert">
            {errorMessage}
            {onRetry && (
              <Button variant="outlined" onClick={() => onRetry()}>
                Tentar novamente
              </Button>
            )}
          </div>
        )}
        {loading && <Waiting />}
      </div>
      {legend !== "none" && (
        <Legend parts={parts} place={legend} switchedOff={switchedOff} onChange={setSwitchedOff} />
      )}
    </div>
  );
  const exportMenu = !isEmpty && (
    <ExportMenu
      label={exportLabel}
      entries={exportEntries}
      picture={{
        title: customTitle?.text ?? title,
        description: customTitle ? "" : description,
        parts: legend === "bottom" || legend === "right" ? shown : [],
        draw: draw(shown),
        table: rows,
      }}
    />
  );
  if (frame) return frame(content, exportMenu);

  const { disablePaper, toolBar, currentSelection, currentLabel, onBack, onNext } = props;
  return (
    <Paper
      component="section"
      aria-label={title}
      className={cx(classes.root, disablePaper && classes.plain)}
      style={{ minHeight: chartHeight }}
    >
      <header className={classes.header}>
        <div className={classes.bar}>
          <div className={classes.titles} style={{ textAlign: customTitle?.align }}>
            <Typography variant="subtitle1" component="h2">
              {customTitle?.text ?? title}
            </Typography>
            {!customTitle && description && (
              <Typography variant="caption" color="textSecondary" component="p">
                {description}
              </Typography>
            )}
          </div>
          <div className={classes.tools}>
            {hasPeriod && (
              <PeriodNavigator
                currentSelection={currentSelection}
                currentLabel={currentLabel}
                onBack={onBack}
                onNext={onNext}
              />
            )}
            {toolBar}
          </div>
        </div>
        {exportMenu || <span style={{ width: 30 }} />}
      </header>
      {content}
    </Paper>
  );
}
