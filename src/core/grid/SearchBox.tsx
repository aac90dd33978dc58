/*
 * Renders a search field that keeps what is typed in its own state and reports the trimmed text
 * after a pause, or at once on Enter, Escape or the clear button. `text` seeds that state only on
 * mount, so a parent that resets the search must also remount the field, as `Grid` does by
 * changing its key.
 */
import ClearIcon from "@mui/icons-material/Clear";
import SearchIcon from "@mui/icons-material/Search";
import { IconButton, InputAdornment, OutlinedInput } from "@mui/material";
import { type KeyboardEvent, type Ref, useEffect, useState } from "react";
import { makeStyles } from "tss-react/mui";

interface Props {
  inputRef: Ref<HTMLInputElement>;
  /** The text searched for at present. */
  text: string;
  onSearch: (text: string) => void;
  /** How long a pause ends the typing, in milliseconds. */
  delay: number;
}

const useStyles = makeStyles()((theme) => ({
  root: { width: 240, height: 36, fontSize: 14, "& input": { padding: theme.spacing(0, 0.5) } },
}));

export function SearchBox({ inputRef, text, onSearch, delay }: Props) {
  const { classes } = useStyles();
  const [typed, setTyped] = useState(text);
  const wanted = typed.trim();

  // Each change of the trimmed text cancels the running timer and starts another, so "a" and "ab"
  // typed within the delay search once, for "ab". An added space at the end changes nothing, and
  // once `text` has caught up, as after Enter, the cleanup drops the timer.
  useEffect(() => {
    if (wanted === text) return;
    const timer = setTimeout(() => onSearch(wanted), delay);
    return () => clearTimeout(timer);
  }, [wanted, text, onSearch, delay]);

  const clear = () => {
    setTyped("");
    onSearch("");
  };
  const handleKey = (event: KeyboardEvent) => {
    if (event.key === "Enter") {
      // The grid may stand in a form.
      event.preventDefault();
      onSearch(wanted);
    } else if (event.key === "Escape" && typed) {
      // Or in a dialog, which this key would close.
      event.stopPropagation();
      clear();
    }
  };
  return (
    <OutlinedInput
      className={classes.root}
      color="secondary"
      inputRef={inputRef}
      value={typed}
      placeholder="Pesquisar"
      onChange={({ target }) => setTyped(target.value)}
      onKeyDown={handleKey}
      slotProps={{ input: { "aria-label": "Pesquisar", enterKeyHint: "search" } }}
      startAdornment={<SearchIcon color="action" fontSize="small" />}
      endAdornment={
        typed && (
          <InputAdornment position="end">
            <IconButton aria-label="Limpar pesquisa" size="small" edge="end" onClick={clear}>
              <ClearIcon fontSize="small" />
            </IconButton>
          </InputAdornment>
        )
      }
    />
  );
}
