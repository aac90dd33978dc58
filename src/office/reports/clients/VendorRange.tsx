import { Paper } from "@mui/material";
import type { Where } from "@trevon/core";
import { Span } from "components";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { useKept } from "shared/hooks/useKept";
import { vendorsStore } from "stores";
import { useDateRange } from "../frame/useDateRange";

interface Props {
  children: (filter: Where) => ReactNode;
}

/** A page about a range of days, for the current vendor or, while a merchant is current, the one before. */
export const VendorRange = observer(function VendorRange({ children }: Props) {
  const { currentVendor } = vendorsStore;
  const companyId = useKept(Boolean(currentVendor), currentVendor?.companyId);
  const { start, end, picker } = useDateRange();
  return (
    <Span vertical>
      <Paper sx={{ alignSelf: "flex-start", px: 1 }}>{picker}</Paper>
      {children({ start, end, companyId })}
    </Span>
  );
});
