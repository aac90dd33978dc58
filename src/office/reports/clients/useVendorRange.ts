import { useDateRange } from "office/reports/frame/useDateRange";
import { useKept } from "shared/hooks/useKept";
import { vendorsStore } from "stores";

/** For an observer: a range of days for the current vendor or, while a merchant is current, the one before. */
export function useVendorRange() {
  const { currentVendor } = vendorsStore;
  const companyId = useKept(Boolean(currentVendor), currentVendor?.companyId);
  const { start, end, picker } = useDateRange();
  return { filter: { start, end, companyId }, picker };
}
