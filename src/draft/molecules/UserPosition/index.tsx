/*
 * Writes one line about the leader of a ranking: in the second person when that is the logged
 * user, otherwise with place and name. The balance closes both forms.
 */
import { UserStore } from "@trevon/core";
import CurrencyHandler from "draft/atoms/CurrencyHandler";
import WalletIcon from "draft/atoms/WalletIcon";
import { observer } from "mobx-react-lite";
import type { CampaignUser } from "stores";
import { makeStyles } from "tss-react/mui";

interface Props {
  /**
   * Never null here: the caller checks that there is a resume before it draws this.
   */
  resume: NonNullable<CampaignUser["resume"]>;
}

const useStyles = makeStyles()((theme) => ({
  root: {
    padding: theme.spacing(0.75, 1.5),
    border: `1px solid ${theme.palette.grey[300]}`,
    borderRadius: theme.shape.borderRadius,
    fontSize: 14,
    "& img": { marginRight: 3, verticalAlign: -1 },
  },
  position: { fontWeight: 700, color: theme.palette.primary.main },
}));

/** Who leads the ranking, and with how much. */
export default observer(function UserPosition({ resume: { userId, position, name, balance } }: Props) {
  const { classes } = useStyles();
  // Compared as strings, so that 7 and "7" are the same user.
  const isOwn = String(userId) === String(UserStore.logged?.id);
  // A missing position, or 0, is shown as #1.
  return (
    <div className={classes.root}>
      {isOwn ? (
        "Você está liderando com "
      ) : (
        <>
          <span className={classes.position}>#{position || 1}</span> {name} acumulou{" "}
        </>
      )}
      <WalletIcon size={12} />
      <b>
        <CurrencyHandler value={balance} />
      </b>
    </div>
  );
});
