/*
 * Frames a step into the sales as a dialog with a picture, a name and a subtitle above the
 * caller's children, and fills that frame for a seller. SellerDialog opens whenever it is given a
 * seller. The realm's score setting decides both whether a seller is pictured by an activity chart
 * and whether tables receive score columns. Both read the score through scoreOf, so a realm
 * without scores falls back to the plain icon and to no columns.
 */
import AccountCircle from "@mui/icons-material/AccountCircle";
import { Typography } from "@mui/material";
import { RealmStore } from "@trevon/core";
import { ActivityChart, InfoDialog } from "draft";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import type { Seller, UserRecord } from "stores";
import { makeStyles } from "tss-react/mui";
import type { Column } from "../DetailTable";

interface Props {
  open: boolean;
  picture: ReactNode;
  name?: string | null;
  subtitle?: string;
  onClose: () => void;
  children: ReactNode;
}

const useStyles = makeStyles()((theme) => ({
  heading: { display: "flex", alignItems: "center", gap: theme.spacing(2) },
  text: { minWidth: 0 },
  content: { padding: theme.spacing(0, 1.5) },
}));

/** A step deeper into the sales, above the one before. */
export function SalesDialog({ open, picture, name, subtitle, onClose, children }: Props) {
  const { classes } = useStyles();
  return (
    <InfoDialog
      open={open}
      onClose={onClose}
      contentClass={classes.content}
      title={
        <div className={classes.heading}>
          {picture}
          <div className={classes.text}>
            <Typography component="h2" variant="subtitle1">
              {name}
            </Typography>
            <Typography variant="caption" color="textSecondary">
              {subtitle}
            </Typography>
          </div>
        </div>
      }
    >
      {children}
    </InfoDialog>
  );
}

export const PersonPicture = () => <AccountCircle sx={{ fontSize: 60, color: "grey.400" }} />;

/**
 * Null where the realm keeps no scores, undefined where the user, the resume or the score is
 * absent. Callers take both as having no score.
 */
const scoreOf = (user?: UserRecord | null) => (RealmStore.useScore ? user?.userResume?.userScore : null);

/** What a seller has sold, validated or not yet. */
export const SellerDialog = observer(function SellerDialog({
  seller,
  onClose,
  children,
}: {
  /**
   * Null closes the dialog, as open is derived from it. The same render then has no name and falls
   * back to the plain icon.
   */
  seller: Seller | null;
  onClose: () => void;
  children: ReactNode;
}) {
  const userScore = scoreOf(seller?.user);
  return (
    <SalesDialog
      open={Boolean(seller)}
      onClose={onClose}
      name={seller?.user?.name}
      subtitle="Vendas validadas e processando"
      picture={userScore ? <ActivityChart userScore={userScore} w={115} h={115} /> : <PersonPicture />}
    >
      {children}
    </SalesDialog>
  );
});

/** How the seller of a row does, where the realm keeps scores. */
export const scoreColumns = <Row,>(sellerOf: (row: Row) => Seller): Column<Row>[] =>
  RealmStore.useScore
    ? [
        { title: "Score", kind: "figure", value: (row) => scoreOf(sellerOf(row).user)?.score ?? "-" },
        { title: "RFV", kind: "code", value: (row) => resolveCategories(scoreOf(sellerOf(row).user)) },
      ]
    : [];

/**
 * The three categories are joined without a separator, in the order recency, frequency, value: 5,
 * 4 and 3 read "543". A user without a score reads "-", like the Score column.
 */
const resolveCategories = (score: ReturnType<typeof scoreOf>) =>
  score ? [score.recencyCategory, score.frequencyCategory, score.valueCategory].join("") : "-";
