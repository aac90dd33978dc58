import { type Amount, Collection, type Flag, type Model } from "@trevon/core";
import type { KnownProduct } from "./knownProducts";
import type { Company } from "./organisation";
import { recordOf } from "./records";

/* What campaigns reward. */

export interface Product {
  id: number;
  name: string;
  picture?: string | null;
  companyId: number;
  company?: Company;
  productCategoryId?: number | null;
  productCategory?: ProductCategory | null;
  /** Points, unless a campaign gives others. */
  reward: Amount;
  /** The price range that a sale may have. */
  minPrice?: Amount | null;
  maxPrice?: Amount | null;
  enabled: Flag;
  /** What identifies the product on invoices. */
  knownProducts?: KnownProduct[] | null;
}

export interface ProductCategory {
  id: number;
  name: string;
  picture?: string | null;
  companyId: number;
}

/* Stores. */

class ProductModel extends recordOf<Product>("products") {}

class ProductCollection extends Collection<ProductModel> {
  url = () => "products";
  model = () => ProductModel;
}

class ProductCategoryCollection extends Collection<Model<ProductCategory>> {
  url = () => "product-categories";
}

/* Shared instances. */

export const productsStore = new ProductCollection({ include: "company" });
export const productCategoriesStore = new ProductCategoryCollection();
