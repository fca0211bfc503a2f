import type { GoodsRow } from '@/framework/api/records/goods';
import { stateKey } from '../stateKey';

export const searchKeys = {
  SEARCH_HISTORY: stateKey<string[]>('search.history'),
  SEARCH_HOT: stateKey<{ goods: string[]; shop: string[] }>('search.hot'),
  SEARCH_HOT_GOODS: stateKey<string[]>('search.hot.goods'),
  SEARCH_HOT_SHOP: stateKey<string[]>('search.hot.shop'),
  SEARCH_SUGGEST: stateKey<unknown>('search.suggest'),
  SEARCH_GOODS_PARAMS: stateKey<unknown>('search.result.goods_params'),
  STU_SEARCH_GOODS_PARAMS: stateKey<unknown>('search.result.stu_goods_params'),
  STU_SEARCH_GOODS_IMAGE_PATH: stateKey<string>('search.result.stu_goods_image_path'),
  STU_SEARCH_GOODS_IMAGE_INFO: stateKey<{ width: number; height: number }>('search.result.stu_goods_image_info'),
  SEARCH_RESULT_GOODS: stateKey<GoodsRow[]>('search.result.goods'),
  SEARCH_SHOP_PARAMS: stateKey<unknown>('search.result.shop_params'),
  SEARCH_RESULT_SHOP: stateKey<unknown>('search.result.shop'),
  SEARCH_KIDSWEAR_IDS_A: stateKey<unknown>('search.kiswear_ids_a'),
  SEARCH_RESULT_SHOP_LESS: stateKey<unknown>('search.result.shop_less'),
  SEARCH_STU_IMAGE: stateKey<unknown>('search.stu.img_url'),
  SEARCH_STU_RESULT: stateKey<unknown>('search.stu.result'),
  SEARCH_STU_PARAMS: stateKey<unknown>('search.stu.params'),
  ORDER_SEARCH_HISTORY: stateKey<string[]>('search.order.history'),
  SEARCH_AD_LIST: stateKey<unknown>('search.ad_list'),
  SEARCH_AD_INTERVAL: stateKey<unknown>('search.ad_list_interval'),
  NEWS_SEARCH_NEWS_HISTORY: stateKey<string[]>('search.news_history'),
  VIDEO_SEARCH_HISTORY: stateKey<string[]>('search.video.history'),
};
