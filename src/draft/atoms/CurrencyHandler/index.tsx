import { figure, RealmStore } from "@trevon/core";
import { observer } from "mobx-react-lite";

interface Props {
  value?: number | string | null;
}

/** An amount in the points of the realm; the caller writes their name after it. */
export default observer(function CurrencyHandler({ value }: Props) {
  const points = Number(value ?? Number.NaN) * RealmStore.walletQuotation;
  return Number.isNaN(points) ? "..." : figure(points);
});
