/*
 * Opens a dialog for the given sale and closes it on null. The lines come from saleTexts as pairs
 * of label and value, with the points between the general and the enrolment details.
 */
import { AlertDialog, CustomRealmOptions } from "draft";
import type { ReactNode } from "react";
import type { Sale } from "stores";
import { Points } from "./row";
import { credited, enrolmentDetails, saleDetails } from "./saleTexts";

/** All that is known of one sale. */
export function SaleDialog({ sale, onClose }: { sale: Sale | null; onClose: () => void }) {
  return (
    <AlertDialog
      open={sale !== null}
      role="dialog"
      aria-label="Detalhes da venda"
      fullWidth
      maxWidth="xs"
      message={sale && <Details sale={sale} />}
      onClose={onClose}
    />
  );
}

function Details({ sale }: { sale: Sale }) {
  const [points] = CustomRealmOptions.walletName();
  // Labels double as React keys, so they must differ across the three sources.
  const lines: [label: string, value: ReactNode][] = [
    ...saleDetails(sale),
    [`${points}:`, sale.validations?.length ? <Points key="points" amount={credited(sale)} /> : null],
    ...enrolmentDetails(sale),
  ];
  // Drops null, undefined and empty text but keeps zero: an order number of 0 still gives "Pedido:
  // 0", which a plain truthiness test would lose.
  return lines
    .filter(([, value]) => (value ?? "") !== "")
    .map(([label, value]) => (
      <p key={label} style={{ margin: "0 0 8px" }}>
        <strong>{label}</strong> {value}
      </p>
    ));
}
