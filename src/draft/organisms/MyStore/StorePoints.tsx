import { figure } from "@trevon/core";
import WalletIcon from "draft/atoms/WalletIcon";

/** Points of the store's account, which counts them as they are paid in. */
export function StorePoints({ value }: { value: number }) {
  return (
    <span
      style={{
        display: "inline-flex",
        alignItems: "center",
        gap: "0.3em",
        fontVariantNumeric: "tabular-nums",
      }}
    >
      <WalletIcon size="1em" />
      {figure(value)}
    </span>
  );
}
