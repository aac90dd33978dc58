import { Collection } from "@trevon/core";
import { observable } from "mobx";

interface CommissionSummary {
  dateCut: string;
  bestResult: number;
  teamAverage: number;
  personalResult: number;
  centervalue: number;
  /** In percent, as all figures here but those of `target`. */
  rvvDsr: number;
  indicators: CommissionIndicator[];
}

export interface CommissionIndicator {
  title: string;
  description: string;
  target: {
    minTarget?: number;
    current: number;
    target: number;
    /** Markers above and under the bar, with the numbers shown beside them. */
    handcap?: number[] | null;
    handcapLegend?: number[] | null;
    handcapBottom?: number[] | null;
    handcapBottomLegend?: number[] | null;
    sufix?: string;
    bottomSufix?: string;
  };
  targetValueCurrent: number;
  targetValueTarget: number;
  weight: number | null;
  achievement: number | null;
  result: number | null;
}

class TarvelCommissionCollection extends Collection {
  url = () => "commission-tarvels";

  @observable accessor commissionResult: CommissionSummary | null = null;

  commission() {
    return this.keep("commissionResult", this.rpcGet("commission"));
  }
}

export const tarvelCommissionsStore = new TarvelCommissionCollection();
