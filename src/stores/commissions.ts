/*
 * Requests a commission summary and keeps it on a shared observable collection. Views read the
 * result from there, with its list of indicators, each pairing a current value with a target.
 */
import { type Amount, Collection } from "@trevon/core";
import { observable } from "mobx";

interface CommissionSummary {
  dateCut: string;
  bestResult: Amount;
  teamAverage: Amount;
  personalResult: Amount;
  centervalue: Amount;
  /** In percent, as all figures here but those of `target`. */
  rvvDsr: Amount;
  indicators: CommissionIndicator[];
}

export interface CommissionIndicator {
  title: string;
  description: string;
  target: {
    minTarget?: Amount;
    current: Amount;
    target: Amount;
    /** Markers above and under the bar, with the numbers shown beside them. */
    handcap?: number[] | null;
    handcapLegend?: number[] | null;
    handcapBottom?: number[] | null;
    handcapBottomLegend?: number[] | null;
    sufix?: string;
    bottomSufix?: string;
  };
  targetValueCurrent: Amount;
  targetValueTarget: Amount;
  weight: Amount | null;
  achievement: Amount | null;
  /**
   * May be text as well as a number or null, so check the type before calculating with it.
   */
  result: number | string | null;
}

class TarvelCommissionCollection extends Collection {
  url = () => "commission-tarvels";

  /**
   * Null until a result has been kept, so readers must handle that state.
   */
  @observable accessor commissionResult: CommissionSummary | null = null;

  commission() {
    // The string names the accessor above; rename both together.
    return this.keep("commissionResult", this.rpcGet("commission"));
  }
}

export const tarvelCommissionsStore = new TarvelCommissionCollection();
