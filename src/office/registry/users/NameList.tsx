/*
 * Draws the names that a load brings as a plain list in columns, with a skeleton as the
 * placeholder. An empty or undefined answer gives a single line with the caller's fallback text.
 */
import { Skeleton, Typography } from "@mui/material";
import type { Load } from "@trevon/core";
import { Loaded } from "draft";

export const NO_SELLER = "Cadastro como vendedor não encontrado";

/** The names that a load brings, a line each. */
export function NameList({ load, empty }: { load: Load<(string | undefined)[]>; empty: string }) {
  // The position serves as the key, since names may repeat or be undefined.
  return (
    <Loaded load={load} placeholder={<Skeleton width={200} role="progressbar" aria-label="Carregando..." />}>
      {(names = []) => (
        <Typography
          variant="body2"
          component="ul"
          sx={{ m: 0, p: 0, listStyle: "none", lineHeight: 2, columnWidth: 280 }}
        >
          {(names.length > 0 ? names : [empty]).map((name, position) => (
            <li key={position}>{name}</li>
          ))}
        </Typography>
      )}
    </Loaded>
  );
}
