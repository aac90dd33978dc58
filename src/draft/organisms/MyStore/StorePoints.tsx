import CustomRealmOptions from "../../atoms/CustomRealmOptions";
import { figure } from "../../progress";

/** Points of the store's account, which counts them as they are paid in. */
export function StorePoints({ value }: { value: number }) {
  const icon = CustomRealmOptions.walletIcon();
  return (
    <span
      style={{
        display: "inline-flex",
        alignItems: "center",
        gap: "0.3em",
        fontVariantNumeric: "tabular-nums",
      }}
    >
      {icon && <img src={icon} alt="" style={{ width: "1em" }} />}
      {figure(value)}
    </span>
  );
}
