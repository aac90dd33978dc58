import { type Amount, Collection } from "@trevon/core";
import { recordOf } from "./records";

/** The adoption of one store in one month. */
interface MerchantData {
  id: number;
  companyId: number;
  /** "YYYYMM" */
  acceptAt: string;
  merchantName: string;
  storeName: string;
  storeCnpj: string;
  storeRegional: string | null;
  storeInitials: string;
  cityName: string;
  storeDDD: string;
  totalSellerPre: number;
  totalSeller: number;
  totalSellerAcc: number;
  totalSale: number;
  totalNotUser: number;
  totalNotUserSale: number;
}

export interface MerchantDataSummary {
  qtdStoreSale: number;
  /** Of those, the stores without incentivised sales. */
  qtdStoreNotSale: number;
  qtdSeller: number;
  /** Of those, the sellers without a registration. */
  qtdSellerNotRegister: number;
  /** Incentivised sales of sellers who accepted no campaign. */
  qtdSaleNotSeller: number;
  percSale: Amount;
}

class MerchantDataCacheModel extends recordOf<MerchantData>("cache-merchant-data") {}

class MerchantDataCacheCollection extends Collection<MerchantDataCacheModel> {
  url = () => "cache-merchant-data";
  model = () => MerchantDataCacheModel;

  /** The figures of all stores in one month, "YYYYMM"; none for a month that was not computed. */
  async resume(currentMonth: string, companyId: number): Promise<MerchantDataSummary | undefined> {
    return (await this.rpcGet("resume", { currentMonth, companyId }))[0];
  }
}

export const merchantDataCacheStore = new MerchantDataCacheCollection();
