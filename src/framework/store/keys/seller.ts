import type { PointsInfo, PointsLevel } from '@/framework/api/records/points';
import type {
  ActingStall,
  OwnStallRow,
  ShopDataCheck,
  StallApplicationRow,
  StoredShopApplication,
} from '@/framework/api/records/seller';
import type { UploadedGoods } from '@/framework/api/records/stallStatistics';
import { stateKey } from '../stateKey';

export const sellerKeys = {
  USER_SHOP_INFO: stateKey<ActingStall>('user.shop_info'),
  USER_SHOP_LIST: stateKey<OwnStallRow[]>('user.shop_list'),
  USER_INVALID_SHOP_LIST: stateKey<StallApplicationRow[]>('user.shop_list_invalid'),
  /** By the id of the stall. */
  USER_SHOP_DATA_CHECK: stateKey<Record<number, ShopDataCheck>>('user.shop.data_check'),
  USER_SHOP_FAILURE_REASON: stateKey<string>('user.shop.create_failure_reason'),
  USER_SHOP_DATA_FAILURE: stateKey<StoredShopApplication & { apply_id: number }>('user.shop.create_failure_data'),
  USER_UPLOAD_GOODS_LIST: stateKey<Record<number, readonly UploadedGoods[]>>('user.shop.upload_goods_list'),
  SHOP_UPLOAD_RECORD_LIST: stateKey<unknown>('user.shop_upload_record.list'),
  SHOP_UPLOAD_RECORD_TOTAL: stateKey<unknown>('user.shop_upload_record.total'),
  POINTS_LEVEL_CONFIG: stateKey<PointsLevel[]>('points.config'),
  /** By stall id, so that the points of one are never shown or spent for another. */
  POINTS_CURRENT_INFO: stateKey<Record<number, PointsInfo>>('points.current_info'),
  POINTS_DEFAULT_TAB: stateKey<{ defaultTab?: { app?: string } }>('points.default_tab'),
  /** By stall id: when its owner was last reminded that the points expire with the year (ms). */
  POINTS_REMIND_INFO: stateKey<Record<number, number>>('points.remind_info'),
};
