import { MenuItem } from "@mui/material";
import { useLoad } from "@trevon/core";
import { Loaded, Select } from "draft";
import type { ComponentProps } from "react";

interface Props extends Pick<ComponentProps<typeof Select<number | "">>, "label" | "value" | "onChange"> {
  records: () => Promise<{ id: number; name: string }[]>;
}

/** A choice of one record by its name, or of none. */
export function OptionalSelect({ records, ...others }: Props) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new function at each drawing
  const load = useLoad(records, []);
  return (
    <Loaded load={load} placeholder={<Select label={others.label} disabled />}>
      {(offered) => (
        <Select {...others}>
          <MenuItem value="">&nbsp;</MenuItem>
          {offered.map(({ id, name }) => (
            <MenuItem key={id} value={id}>
              {name}
            </MenuItem>
          ))}
        </Select>
      )}
    </Loaded>
  );
}
