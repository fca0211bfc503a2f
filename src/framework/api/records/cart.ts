import type { Flag } from './flag';
import type { SupplyChainTier } from './goods';

/** One colour and size of a goods in the cart. Prices are in fen, those of the tiers in yuan. */
export interface CartSku {
  color: string;
  size: string;
  /** Pieces in stock. */
  count: number;
  sourcePrice: number;
  discountPrice: number;
  image: string;
  supplyChain: SupplyChainTier[];
}

export interface CartLine {
  id: number;
  goodsID: number;
  siteID: number;
  shopID: number;
  marketID: number;
  title: string;
  code: string;
  img: string;
  color: string;
  size: string;
  count: number;
  /** Fen. */
  skuPrice: number;
  /** 0: off the shelf. */
  status: number;
  /** The chosen colour and size can't be had for now. */
  isOutOfStock: boolean;
  /** Joined by ",". */
  tags: string;
  hotLevel: number;
  isAvailable: Flag;
  /** Every colour and size of the goods. */
  skus: CartSku[];
  spm: string;
}

/** A stall with its lines in the cart. */
export interface CartStall {
  shopID: number;
  shopName: string;
  marketName: string;
  floorName: string;
  dangKouNo: string;
  isFlagship: Flag;
  isGold: Flag;
  /** The level that is shown. */
  vipLevel: number;
  serviceNum: string[];
  /** Percent of the goods that the stall takes back. */
  returnableRate: number;
  isExists: boolean;
  /** No dropship team serves the stall now. */
  isOutOfService: boolean;
  cartInfos: CartLine[];
}

/** What is put into the cart. The server looks up the price itself. */
export interface CartGoods {
  goodsID: number;
  color: string;
  size: string;
  count: number;
  price?: number;
  skuImg?: string;
  spm?: string;
}

/** What each stall takes off a piece, in yuan, by stall id. */
export type StallDiscounts = Record<string, number>;
