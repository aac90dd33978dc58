import AccountCircle from "@mui/icons-material/AccountCircle";
import { AppStore, CnpjFormatter, CpfFormatter, RealmStore, ResourceLoader } from "@trevon/core";
import { observer } from "mobx-react-lite";
import { makeStyles } from "tss-react/mui";
import ActivityChart, { type Score } from "../ActivityChart";

export interface Props {
  /**
   * With a prefix of "Login" and a username of "123" the line reads "Login: 123". A missing
   * username leaves the prefix with nothing after it.
   */
  user?: { name?: string; username?: string; cpf?: string | null } | null;
  /**
   * `key` goes first; the formatted CNPJ takes its place when the key is null or empty.
   */
  store?: { name?: string; key?: string | null; cnpj?: string | number | null } | null;
  /** Keys of stored pictures. */
  companyPicture?: string | null;
  banner?: string | null;
  /** False when the realm keeps no scores. */
  userScore?: Score | false | null;
  /**
   * From 2 up the count replaces the name and key of the store. At 0 or 1 the store itself is
   * shown, unless the realm hides it.
   */
  countStores?: number;
  /** What the realm calls the login name; without it the CPF is shown. */
  prefix?: string;
}

/**
 * `minWidth: 0` lets the texts shrink inside the flex row, so that a long name breaks instead of
 * widening it.
 */
const useStyles = makeStyles()((theme) => ({
  top: { position: "relative", display: "flex", flexDirection: "column", alignItems: "center" },
  banner: { width: "100%", minHeight: 100, objectFit: "cover" },
  version: {
    position: "absolute",
    top: 8,
    right: 8,
    fontSize: 12,
    color: theme.palette.primary.main,
  },
  identity: { display: "flex", alignItems: "center", gap: theme.spacing(2), padding: theme.spacing(2) },
  logo: { width: 60 },
  // The drawing leaves an edge free.
  person: { marginBottom: -12, fontSize: 150, color: theme.palette.grey[400] },
  texts: { minWidth: 0, fontSize: 14, overflowWrap: "break-word", color: theme.palette.text.secondary },
  name: { fontSize: 16, fontWeight: 700, color: theme.palette.primary.main },
}));

/** Who the participant is, and where they sell. */
export default observer(function UserInfo({
  user,
  store,
  companyPicture,
  banner,
  userScore,
  countStores = 0,
  prefix,
}: Props) {
  const { classes } = useStyles();
  return (
    <div>
      <div className={classes.top}>
        {banner ? (
          <img className={classes.banner} src={ResourceLoader.load(banner)} alt="" />
        ) : (
          <span className={classes.version}>v.{AppStore.version}</span>
        )}
        {userScore ? (
          <ActivityChart w="150px" h="150px" userScore={userScore} />
        ) : (
          !banner && <AccountCircle className={classes.person} />
        )}
      </div>
      <div className={classes.identity}>
        {companyPicture && <img className={classes.logo} src={ResourceLoader.load(companyPicture)} alt="" />}
        <div className={classes.texts}>
          <div className={classes.name}>{user?.name}</div>
          <div>{prefix ? `${prefix}: ${user?.username ?? ""}` : CpfFormatter(user?.cpf)}</div>
          {countStores > 1 ? (
            <div>{countStores} lojas</div>
          ) : (
            !RealmStore.customFlags.hideStore && (
              <>
                <div>{store?.name}</div>
                <div>{store?.key || (store?.cnpj && CnpjFormatter(store.cnpj))}</div>
              </>
            )
          )}
        </div>
      </div>
    </div>
  );
});
