import { orEmpty, rows, type Lists } from '../lists/Lists';
import type { Flag } from './flag';
import type { Fen } from './money';

/** 0 company, 1 personal, 2 material. */
export type FactoryKind = 0 | 1 | 2;

export interface FactoryCase {
  picture: string;
  content: string;
  title: string;
}

export interface Factory {
  id: number;
  name: string;
  type: FactoryKind;
  cases: FactoryCase[];
  categorys: { id: number; name: string }[];
  cityName: string;
  minEmployeesCount: number;
  maxEmployeesCount: number;
  minEstablishYear: number;
  maxEstablishYear: number;
  /** Square metres. */
  minArea: number;
  maxArea: number;
  isStrength: Flag;
  depositPaid: number;
  services: { name: string }[];
  intentionCount: number;
  isCollect: Flag;
}

export const factoryRow: Lists<Factory> = { cases: orEmpty(), categorys: orEmpty(), services: orEmpty() };

/** The contacts are included only if the call has `isShow` 1. */
export interface FactoryDetail extends Factory {
  /** The factory's own stall. */
  shopID?: number;
  shopSignsSmallPhoto: string;
  remark: string;
  address: string;
  /** The server's spelling. */
  locationURl: string;
  processingMethods: { name: string }[];
  foundryModels: { name: string }[];
  photos: string[];
  /** Ten thousands of yuan. */
  minAnnualTurnover: number;
  maxAnnualTurnover: number;
  minDailyCount: number;
  maxDailyCount: number;
  minReserveCount: number;
  maxReserveCount: number;
  contactNumber?: string;
  contactNumber2?: string;
  wangWang?: string;
  qqNumber?: string;
  wechatNumber?: string;
}

export const factoryDetail: Lists<FactoryDetail> = {
  ...factoryRow,
  processingMethods: orEmpty(),
  foundryModels: orEmpty(),
  photos: orEmpty(),
};

export interface FactoryListQuery {
  page: number;
  pageSize: number;
  sort?: 'created' | 'intentionCount' | 'collect';
  type?: FactoryKind;
  types?: FactoryKind[];
  typeIDs?: number | number[];
  cityIDs?: number | number[];
  marketIDs?: number | number[];
  main_cate_ids?: string | string[];
  /** A maximum of 0 means no upper bound. */
  minEmployeesCount?: number;
  maxEmployeesCount?: number;
  minEstablishYear?: number;
  maxEstablishYear?: number;
  minReserveCount?: number;
  maxReserveCount?: number;
  keyword?: string;
  isCollect?: boolean;
  /** Only the factory of this stall. */
  shopID?: number;
}

/** A group of services that factories offer. */
export interface FactoryTypeGroup {
  /** 1 services, 2 processing methods, 3 foundry models. */
  groupID: 1 | 2 | 3;
  list: { id: number; name: string }[];
}

export const factoryTypeGroup: Lists<FactoryTypeGroup> = { list: rows() };

/** A buyer's request for production. Days are Unix seconds. */
export interface FactoryOrderRequest {
  factoryID: string;
  category: string;
  contacts: string;
  contactNumber: string;
  count: number;
  remark: string;
  /** The code from the text message. */
  code: string;
  deliveryDate?: number;
  expiryDate: number;
  demandArea: string;
  /** Fen, possibly with a fraction. */
  expectedPrice?: Fen;
  /** JSON text with the pictures' addresses. */
  pictures?: string;
}

/** The signature for uploading a file to the object storage. */
export interface OssFormToken {
  accessid: string;
  signature: string;
  policy: string;
  host: string;
  dir: string;
  callback: string;
  /** Unix seconds. */
  expire: number;
}
