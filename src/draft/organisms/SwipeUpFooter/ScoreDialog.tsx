/*
 * Shows a participant's score in a full-screen dialog: the medals, three bars with their cut
 * marks, the tip and an explanation. The dialog gives the frame, and Scales draws the chart or,
 * while a percentage is missing, a request to sell more. Both read from the userScore they are
 * given and keep no state, so opening and closing stay with the caller.
 */
import Close from "@mui/icons-material/Close";
import QueryStats from "@mui/icons-material/QueryStats";
import { Dialog, IconButton } from "@mui/material";
import SlideUpTransition from "draft/atoms/SlideUpTransition";
import BarChart from "draft/charts/BarChart";
import { useCover } from "shared/hooks/useCover";
import type { UserScore } from "stores";
import { makeStyles } from "tss-react/mui";

interface Props {
  open: boolean;
  onClose: () => void;
  userScore: UserScore;
  /**
   * A text ready for display; if it is empty or missing, its paragraph is left out.
   */
  medals?: string;
}

/**
 * The head takes back part of the side padding of the paper, so that the icon button sits closer
 * to the edge, and it adds the safe area at the top because the dialog fills the screen.
 */
const useStyles = makeStyles()((theme) => ({
  paper: {
    alignItems: "center",
    margin: 0,
    padding: theme.spacing(0, 2, 4),
    color: theme.palette.primary.contrastText,
    backgroundColor: theme.palette.primary.main,
  },
  head: {
    alignSelf: "stretch",
    display: "flex",
    alignItems: "center",
    gap: theme.spacing(1),
    margin: theme.spacing(0, -1.5, 2),
    paddingTop: "env(safe-area-inset-top)",
  },
  title: { margin: 0, fontSize: 20, fontWeight: 500 },
  chart: {
    width: "100%",
    maxWidth: 320,
    height: 220,
    [theme.breakpoints.down(360)]: { height: 190 },
  },
  empty: { display: "flex", flexDirection: "column", alignItems: "center", gap: 8, textAlign: "center" },
  text: { maxWidth: 560, margin: theme.spacing(2, 0, 0), textAlign: "center" },
  tip: { display: "block", fontSize: 18, fontWeight: 700 },
}));

/** The middles of the bands, from the top. */
const GRADES = [
  ["A", 24],
  ["B", 36.5],
  ["C", 49],
  ["D", 67.5],
] as const;

/** The participant's results on the three scales by which they are graded. */
export function ScoreDialog({ open, onClose, userScore, medals }: Props) {
  const { classes } = useStyles();
  // Being a hook, it is called at every render, also while the dialog is closed; the first
  // argument tells it which of the two is the case.
  useCover(open, onClose);
  // The dialog takes its accessible name from the heading by id, so the two have to change
  // together. The dialog's own close request and the button end in the same onClose.
  return (
    <Dialog
      fullScreen
      open={open}
      onClose={onClose}
      aria-labelledby="score-title"
      slots={{ transition: SlideUpTransition }}
      slotProps={{ paper: { className: classes.paper } }}
    >
      <div className={classes.head}>
        <IconButton color="inherit" aria-label="Fechar" onClick={onClose}>
          <Close />
        </IconButton>
        <h2 id="score-title" className={classes.title}>
          Meu desempenho
        </h2>
      </div>
      {medals && <p className={classes.text}>Minhas medalhas: {medals}</p>}
      <Scales userScore={userScore} />
      <p className={classes.text}>
        Dica de hoje:
        <span className={classes.tip}>"{userScore.message}"</span>
      </p>
      <p className={classes.text}>
        Mensalmente o sistema calcula os parâmetros que irão determinar a performance de vendas que irá gerar
        notas A, B e C de cada usuário. O gráfico acima mostra as linhas de corte e o seu resultado. Dessa
        forma, você consegue saber quão perto você está de melhorar seu resultado. Ficou com dúvidas? Conversa
        com a gente no Fale Conosco.
      </p>
    </Dialog>
  );
}

/** The positions on the three scales; the same cut marks divide each of them into the grades. */
function Scales({ userScore }: Pick<Props, "userScore">) {
  const { classes } = useStyles();
  const { percentValue, percentFrequency, percentRecency } = userScore;
  // The loose comparison catches null and undefined but lets 0 through, which is a real result and
  // is drawn. One missing percentage is enough to hide all three bars.
  if (percentValue == null || percentFrequency == null || percentRecency == null) {
    return (
      <div className={classes.empty}>
        <QueryStats sx={{ fontSize: 80 }} />
        Faça mais vendas para podermos calcular suas categorias.
      </div>
    );
  }
  // The keys are put together from the scale: "value" reads valueAB, valueBC and valueCD. The
  // union type keeps them checked against UserScore. A missing cut becomes 0 and, unlike a missing
  // percentage, does not hide the chart.
  const cuts = (scale: "value" | "frequency" | "recency") => ({
    a: userScore[`${scale}AB`] ?? 0,
    b: userScore[`${scale}BC`] ?? 0,
    c: userScore[`${scale}CD`] ?? 0,
  });
  // Letters and bars share the coordinates of the viewBox, 100 by 80. The letters stand at fixed
  // heights to the left of the first bar at x 30, whatever the cuts are, so moving the bars from y
  // 16 means moving GRADES too. The label repeats the three percentages because an image is read
  // out by its label.
  return (
    <svg
      className={classes.chart}
      viewBox="0 0 100 80"
      role="img"
      aria-label={`De 0 a 100: valor ${percentValue}, frequência ${percentFrequency}, recência ${percentRecency}.`}
    >
      {GRADES.map(([grade, y]) => (
        <text key={grade} y={y} fontSize={6} fill="currentColor">
          ( {grade} )
        </text>
      ))}
      <BarChart
        x={30}
        y={16}
        percentage={percentValue}
        title="Valor"
        subtitle="pontos"
        yValue={cuts("value")}
      />
      <BarChart
        x={58}
        y={16}
        percentage={percentFrequency}
        title="Freq"
        subtitle="vendas"
        yValue={cuts("frequency")}
      />
      <BarChart
        x={84}
        y={16}
        percentage={percentRecency}
        title="Recente"
        subtitle="dias"
        yValue={cuts("recency")}
      />
    </svg>
  );
}
