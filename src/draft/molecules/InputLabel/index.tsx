/*
 * Draws a labelled native select with a button that empties it. The choice is held in this
 * component's own state, so it starts blank and is gone once the component unmounts.
 */
import Close from "@mui/icons-material/Close";
import { FormControl, IconButton, NativeSelect, Stack, InputLabel as ToolkitInputLabel } from "@mui/material";
import { useId, useState } from "react";

export default function InputLabel() {
  const id = useId();
  // A string even for the numeric options, since the DOM reports "10" for 10. The clear button
  // returns it to the blank first option.
  const [value, setValue] = useState("");
  return (
    <Stack direction="row" sx={{ alignItems: "flex-end" }}>
      <FormControl variant="standard" fullWidth>
        <ToolkitInputLabel htmlFor={id} shrink>
          Nome do Supervisor
        </ToolkitInputLabel>
        <NativeSelect id={id} value={value} onChange={({ target }) => setValue(target.value)}>
          <option value="" aria-label="Nenhum" />
          <option value={10}>Ten</option>
          <option value={20}>Twenty</option>
          <option value={30}>Thirty</option>
        </NativeSelect>
      </FormControl>
      <IconButton aria-label="Apagar campanha" onClick={() => setValue("")}>
        <Close />
      </IconButton>
    </Stack>
  );
}
