/*
 * Fills the shared confirm dialog with one checkbox for each company and a scrolling list of the
 * personal data concerned. The ticks live in the parent: a press reports an id, and the parent
 * answers with a new `checkedCompanies`. Agreeing calls `onConfirm` without arguments, so the
 * parent has to use its own list of ids. The remaining props, such as `open`, `onClose` and
 * `busy`, pass through to the dialog.
 */
import Verified from "@mui/icons-material/VerifiedUserOutlined";
import { Typography } from "@mui/material";
import { Model, UserStore } from "@trevon/core";
import Checkbox from "draft/atoms/Checkbox";
import { observer } from "mobx-react-lite";
import type { Company } from "stores";
import { makeStyles } from "tss-react/mui";
import ConfirmDialog from "../ConfirmDialog";

interface Props {
  open: boolean;
  companies: (Company | Model<Company>)[];
  /** Ids of the companies that may see the data. */
  checkedCompanies: number[];
  /**
   * Called for ticking and for unticking alike, with no word on which it was; the parent toggles
   * the id.
   */
  onChangeCompany: (companyId: number) => void;
  onConfirm: () => void;
  onClose: () => void;
  /**
   * Does two things: the dialog swaps its buttons for a progress sign and ignores closing, and the
   * checkboxes here are disabled.
   */
  busy?: boolean;
}

/**
 * The two gradients under `items` work as a pair. The `local` one moves with the content, the
 * shadow stays with the box. The lower half of the cover, 28 of its 56 px, is solid paper colour,
 * enough to hide the 24 px shadow once the list is scrolled to its end.
 */
const useStyles = makeStyles()((theme) => ({
  companies: { display: "flex", flexDirection: "column", margin: theme.spacing(1, 0, 2) },
  items: {
    maxHeight: 180,
    margin: theme.spacing(1, 0, 2),
    padding: theme.spacing(0, 1.5),
    border: `1px solid ${theme.palette.divider}`,
    borderRadius: 8,
    overflowY: "auto",
    // A shadow lies at the lower edge until the end of the list covers it.
    background: `linear-gradient(transparent, ${theme.palette.background.paper} 50%) bottom / 100% 56px no-repeat local,
      linear-gradient(transparent, rgb(0 0 0 / 25%)) bottom / 100% 24px no-repeat`,
    listStyle: "none",
    fontSize: 14,
    "& li": { display: "flex", gap: theme.spacing(1.5), padding: theme.spacing(1, 0) },
    "& svg": { fontSize: 20, color: theme.palette.secondary.main },
    "& span": { display: "block", color: theme.palette.text.secondary },
  },
}));

/** Asks the participant to let companies see personal data. */
export default observer(function ConsentDialog({
  companies,
  checkedCompanies,
  onChangeCompany,
  onConfirm,
  ...others
}: Props) {
  const { classes } = useStyles();
  // A `Model` is unwrapped to its attributes and a plain company is taken as it is, so the markup
  // below reads `id`, `name` and `consent` in one way.
  const asking = companies.map((company) => (company instanceof Model ? company.attributes : company));
  // Agreeing needs at least one ticked company and a session that is not an admin login: with no
  // ids the button is disabled, with one it is enabled unless `adminLogin` is set. The button also
  // takes no focus on opening, so a stray Enter cannot give consent.
  return (
    <ConfirmDialog
      {...others}
      title="Permissões solicitadas para participar da campanha"
      disagreeButtonMessage="Cancelar"
      agreeButtonMessage="Permitir"
      agreeButtonFocused={false}
      agreeButtonDisabled={checkedCompanies.length === 0 || UserStore.adminLogin}
      onConfirm={onConfirm}
    >
      <Typography variant="body2">
        As empresas abaixo estão solicitando permissões para acessar os dados sua conta
      </Typography>
      <div className={classes.companies}>
        {asking.map(({ id, name }) => (
          <Checkbox
            key={id}
            label={name}
            checked={checkedCompanies.includes(id)}
            disabled={others.busy}
            onChange={() => onChangeCompany(id)}
          />
        ))}
      </div>
      <Typography variant="body2">
        Você está permitindo o compartilhamento dos seus dados pessoas listados abaixo:
      </Typography>
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: the keyboard scrolls the list */}
      <ul className={classes.items} tabIndex={0}>
        {asking[0]?.consent?.consentItems?.map((item) => (
          <li key={item.id}>
            <Verified />
            <div>
              <strong>{item.name}</strong>
              <span>{item.description}</span>
            </div>
          </li>
        ))}
      </ul>
      <Typography component="p" variant="caption" color="textSecondary">
        Ao aceitar essas permissões, você permite que este aplicativo use seus dados de acordo com os termos
        de serviço e políticas de privacidade.
      </Typography>
    </ConfirmDialog>
  );
});
