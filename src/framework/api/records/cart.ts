import { orEmpty, type Lists } from '../lists/Lists';
import type { InvalidType } from '@/framework/config/enums/propTypes';
import type { Flag } from './flag';
import type { SupplyChainTier } from './goods';
import type { Fen, Yuan } from './money';

/** One colour and size of a goods in the cart. Prices are in fen, except those of the tiers, which are in yuan. */
export interface CartSku {
  color: string;
  size: string;
  /** Pieces in stock. */
  count: number;
  sourcePrice: Fen;
  discountPrice: Fen;
  image: string;
  supplyChain: SupplyChainTier[];
}

export const cartSku: Lists<CartSku> = { supplyChain: orEmpty() };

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
  skuPrice: Fen;
  /** 0: off the shelf. */
  status: number;
  /** The chosen colour and size is out of stock. */
  isOutOfStock: boolean;
  /** Joined by ",". */
  tags: string;
  hotLevel: number;
  isAvailable: Flag;
  /** Every colour and size of the goods. */
  skus: CartSku[];
  spm: string;
}

export const cartLine: Lists<CartLine> = { skus: orEmpty([cartSku]) };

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
  /** Percentage of the goods for which the stall accepts returns. */
  returnableRate: number;
  isExists: boolean;
  /** The dropship service for the stall is suspended. */
  isOutOfService: boolean;
  cartInfos: CartLine[];
}

export const cartStall: Lists<CartStall> = { serviceNum: orEmpty(), cartInfos: [cartLine] };

/** What is put into the cart. Whether the platform uses the price, or looks it up itself, isn't known. */
export interface CartGoods {
  goodsID: number;
  color: string;
  size: string;
  count: number;
  price?: number;
  skuImg?: string;
  spm?: string;
}

/** The discount of each stall per piece, in yuan, by stall id. Some are decimal texts. */
export type StallDiscounts = Record<string, Yuan | string>;

/** A cart line with the app's own fields. */
export interface CartInfo extends CartLine {
  /** Selected for the order. */
  selected?: boolean;
  /** Why it can't be ordered in this state. */
  type?: InvalidType;
  /** The services and the name of its stall. */
  serviceNum?: string[];
  shopName?: string;
}

/** A stall's cart lines with the app's own fields. */
export interface CartShop extends Omit<CartStall, 'cartInfos'> {
  /** It sells on other sites as well. */
  isCrossSite?: boolean;
  cartInfos: CartInfo[];
}

/** A line of an order that is being placed. One from the cart also has all fields of the cart line. */
export interface ConfirmGoods {
  /** The id in the cart. The line is deleted there once the order exists. */
  id?: number;
  goodsID: number;
  siteID: number;
  shopID: number;
  shopName?: string;
  marketID: number;
  title: string;
  img: string;
  color: string;
  size: string;
  /** Pieces. */
  count: number;
  /** Fen, like the wholesale price. `unitPrice` is what a piece costs in this number. */
  skuPrice: Fen;
  /** `skuPrice` is what an earlier order has cost. */
  isEarlierPrice?: boolean;
  skus?: CartSku[];
  wholesalePrices?: Fen;
  /** 0: off the shelf. */
  status: number;
  /** Joined by ",". */
  tags: string;
  serviceNum?: string[];
  hotLevel: number;
  isAvailable: number;
  isOutOfStock?: boolean;
  /** Extra services requested from the dropship team. */
  orderTags?: string[];
  spm?: string;
}
