/*
 * Offers companies as a searchable list in groups, to be placed in a window that the caller owns.
 * The Autocomplete is open at all times and its popper is swapped for a plain block, so the
 * options flow below the search field. No choice is kept here: a picked company goes to
 * `onChange`, Escape goes to `onClose`, and the caller closes the window.
 */
import Search from "@mui/icons-material/Search";
import {
  Autocomplete,
  type AutocompleteProps,
  createFilterOptions,
  InputAdornment,
  TextField,
} from "@mui/material";
import type { Id } from "@trevon/core";
import { type HTMLAttributes, type ReactNode, type SyntheticEvent, useState } from "react";
import { makeStyles } from "tss-react/mui";

/** A company that the user works for. */
export interface Company {
  type: string;
  name: string;
  /**
   * Needs to be unique only within its `type`, since the option key joins the two: "Fornecedor"
   * and 7 give "Fornecedor7".
   */
  id: Id;
}

interface Props {
  /**
   * Companies of one `type` must stand side by side, or the heading of their group would appear
   * more than once.
   */
  companies: Company[];
  onChange: (event: SyntheticEvent, company: Company) => void;
  /**
   * Called for Escape alone; Autocomplete also reports a choice or lost focus as closing, and
   * these are not passed on.
   */
  onClose: () => void;
  /** Stands at the end of the search field. */
  action?: ReactNode;
}

/**
 * Spaces around the typed text do not count: " au " finds what "au" finds.
 */
const matching = createFilterOptions<Company>({ trim: true });

const useStyles = makeStyles()((theme) => ({
  field: { padding: theme.spacing(1) },
  list: { maxHeight: "calc(70vh - 72px)" },
  group: { fontWeight: 700, color: theme.palette.text.primary },
}));

/** The list belongs to the window around it, not to one of its own. */
function List({ anchorEl, open, disablePortal, ...others }: any) {
  // Autocomplete gives its popper a fixed width through `style`; clearing it lets the list fill
  // the window. The three props taken out above mean something to a popper but nothing to a div.
  return <div {...(others as HTMLAttributes<HTMLDivElement>)} style={undefined} />;
}

export default function CompanyList({ companies, onChange, onClose, action }: Props) {
  const { classes } = useStyles();
  // Kept only to decide on `autoHighlight`; the Autocomplete holds the input's text itself.
  const [text, setText] = useState("");
  const slots = { popper: List } as AutocompleteProps<Company, false, false, false>["slots"];
  return (
    <Autocomplete
      open
      // A second Enter on the button would choose the first company unread.
      autoHighlight={text !== ""}
      fullWidth
      forcePopupIcon={false}
      classes={{ listbox: classes.list, groupLabel: classes.group }}
      slots={slots}
      value={null}
      options={companies}
      filterOptions={matching}
      groupBy={({ type }) => type}
      getOptionLabel={({ name }) => name}
      getOptionKey={({ type, id }) => type + id}
      noOptionsText="Nenhuma opção foi encontrada"
      onInputChange={(_, typed) => setText(typed)}
      onChange={(event, company) => company && onChange(event, company)}
      onClose={(_, reason) => reason === "escape" && onClose()}
      renderInput={({ slotProps, ...field }) => (
        <TextField
          {...field}
          autoFocus
          placeholder="Pesquisa"
          className={classes.field}
          slotProps={{
            ...slotProps,
            htmlInput: { ...slotProps.htmlInput, "aria-label": "Pesquisa" },
            input: {
              ...slotProps.input,
              startAdornment: (
                <InputAdornment position="start">
                  <Search />
                </InputAdornment>
              ),
              endAdornment: action,
            },
          }}
        />
      )}
    />
  );
}
