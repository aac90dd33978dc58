/*
 * Shows the current company on a button and opens a popover in which another can be picked or, for
 * some users, added. The current company comes from the stores and not from the props, so the
 * button shows a new name only once `onChange` has led to a change there. The list is loaded
 * lazily, and its download starts when the pointer or the focus reaches the button. Adding goes to
 * a dialog around `accessPanel`, or to the page of the logged user if a user record is already in
 * work.
 */
import AddBusiness from "@mui/icons-material/AddBusinessOutlined";
import Down from "@mui/icons-material/KeyboardArrowDown";
import Up from "@mui/icons-material/KeyboardArrowUp";
import { Button, IconButton, Popover } from "@mui/material";
import { type Id, UserStore, useRouter } from "@trevon/core";
import lazyPiece from "draft/molecules/lazyPiece";
import { observer } from "mobx-react-lite";
import { type CSSProperties, type ReactNode, type SyntheticEvent, useState } from "react";
import { isMaster } from "shared/roles";
import { merchantsStore, usersStore, vendorsStore } from "stores";
import { makeStyles } from "tss-react/mui";
import type { Company } from "./CompanyList";

// Most visits stay with one company.
const CompanyList = lazyPiece(() => import("./CompanyList"));
/**
 * Only a head start on the download, so a failure is swallowed here; without the catch it would
 * surface as an unhandled rejection.
 */
const preload = () => void CompanyList.preload().catch(() => {});
const ModalVendorInfo = lazyPiece(() => import("draft/organisms/ModalVendorInfo"), null);

interface Props {
  /** Vendors and merchants by the name of their group. */
  options: Record<string, { id: Id; company?: { name?: string } | null }[] | null | undefined>;
  /**
   * Gets the company with `type` set to the name of its group in `options`, and runs before the
   * popover closes.
   */
  onChange: (event: SyntheticEvent, company: Company) => void;
  /**
   * Hides the add button even where the user's role and `accessPanel` would allow it.
   */
  disableAddCompany?: boolean;
  /** Edits the companies of the working user; without it there is no button to add one. */
  accessPanel?: ReactNode;
  style?: CSSProperties;
}

const useStyles = makeStyles()((theme) => ({
  button: { maxWidth: "100%", color: "inherit", fontSize: 16 },
  name: { overflow: "hidden", textOverflow: "ellipsis", whiteSpace: "nowrap" },
  list: { width: 360, maxWidth: `calc(100vw - ${theme.spacing(4)})` },
  add: { margin: "-6px 0" },
}));

/** Shows the company that the office user works for, and changes it. */
export default observer(function MultListSelect({
  options,
  onChange,
  disableAddCompany,
  accessPanel,
  style,
}: Props) {
  const { classes } = useStyles();
  const router = useRouter();
  // The button while the popover is open and null while it is closed, so one state gives both the
  // position and the openness.
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  const [adding, setAdding] = useState(false);
  // Worked out once, at mount; a later change of user or role shows only after a new mount.
  const [isOfficeMaster] = useState(() => UserStore.logged?.isOfficeUser && isMaster());
  // A vendor goes before a merchant; with neither, the button asks for a choice.
  const current = vendorsStore.currentVendor ?? merchantsStore.currentMerchant;
  const close = () => setAnchor(null);

  // The popover is closed first, so that it does not stay open behind the dialog. With no user
  // record in work, `adding` then opens the dialog; otherwise the record is released and the page
  // of the logged user is opened.
  function addCompany() {
    close();
    if (!usersStore.workingModel) return setAdding(true);
    // The panel would take the record from the page that edits it.
    usersStore.assign({ workingModel: null });
    // The `!` relies on the add button, which is offered only if an office user was logged in at
    // mount.
    router.push(`/manage/users/${UserStore.logged!.id}`);
  }

  // The groups are flattened one after the other, which keeps each type together as CompanyList
  // needs. A group that is null gives no entries, and a record without a company keeps its place
  // with an empty name: a "Fornecedor" group with id 1 and "Brantel", next to a null group,
  // becomes one entry of type "Fornecedor", id 1 and name "Brantel".
  return (
    <div style={style}>
      <Button
        className={classes.button}
        aria-haspopup="dialog"
        aria-expanded={Boolean(anchor)}
        endIcon={anchor ? <Up /> : <Down />}
        onPointerEnter={preload}
        onFocus={preload}
        onClick={({ currentTarget }) => setAnchor(currentTarget)}
      >
        <span className={classes.name}>{current?.company?.name ?? "Escolha a empresa"}</span>
      </Button>
      <Popover
        open={Boolean(anchor)}
        anchorEl={anchor}
        anchorOrigin={{ vertical: "bottom", horizontal: "left" }}
        onClose={close}
        slotProps={{ paper: { className: classes.list, "aria-label": "Empresas", role: "dialog" } }}
      >
        <CompanyList
          companies={Object.entries(options).flatMap(([type, records]) =>
            (records ?? []).map(({ id, company }) => ({ type, id, name: company?.name ?? "" })),
          )}
          onChange={(event, company) => {
            onChange(event, company);
            // CompanyList does not report a choice as closing, so the popover has to be closed
            // here.
            close();
          }}
          onClose={close}
          action={
            !!isOfficeMaster &&
            accessPanel &&
            !disableAddCompany && (
              <IconButton className={classes.add} aria-label="Adicionar empresa" onClick={addCompany}>
                <AddBusiness />
              </IconButton>
            )
          }
        />
      </Popover>
      {adding && (
        <ModalVendorInfo open onClose={() => setAdding(false)} adminUserId={UserStore.logged?.id}>
          {accessPanel}
        </ModalVendorInfo>
      )}
    </div>
  );
});
