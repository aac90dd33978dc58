/*
 * Lays out a page of three parts: a header with the logo and the attempt, one question, and a
 * footer with two buttons. What varies comes from the props, and the component keeps no state.
 */
import { Button, Paper } from "@mui/material";
import StdPicture from "draft/atoms/StdPicture";
import QuestionQuiz from "draft/molecules/QuestionQuiz";
import { makeStyles } from "tss-react/mui";

interface Props {
  /**
   * Used twice, as the heading and as the title of the question.
   */
  title: string;
  /** The address of the advertiser's logo. */
  img?: string;
  /**
   * Shown twice: 3 reads "Tentativa 3" and "3 de 8", the 8 being fixed in the markup.
   */
  currentTry: number;
}

/**
 * The `zIndex` keeps the sticky header above the question that scrolls beneath it.
 */
const useStyles = makeStyles()((theme) => ({
  header: {
    position: "sticky",
    top: 0,
    zIndex: 1,
    display: "flex",
    alignItems: "center",
    gap: theme.spacing(2),
    padding: theme.spacing(2),
  },
  title: { margin: 0, fontSize: 16, fontWeight: 700 },
  question: { padding: theme.spacing(2) },
  footer: { display: "flex", justifyContent: "space-between", padding: theme.spacing(1, 2) },
}));

/** An example of a quiz page. */
export default function Quiz({ title, img, currentTry }: Props) {
  const { classes } = useStyles();
  return (
    <>
      <Paper square className={classes.header}>
        <StdPicture src={img} alt="logo-anunciante" width={55} height={55} />
        <div>
          <h1 className={classes.title}>{title}</h1>
          <div>Tentativa {currentTry}</div>
          <div>{currentTry} de 8</div>
        </div>
      </Paper>
      <div className={classes.question}>
        <QuestionQuiz title={title} />
      </div>
      <Paper square className={classes.footer}>
        <Button>Voltar</Button>
        <Button variant="contained">Próximo</Button>
      </Paper>
    </>
  );
}
