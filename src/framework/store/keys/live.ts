import { stateKey } from '../stateKey';

export const liveKeys = {
  LIVE_BANNER_LIST: stateKey<unknown>('live.banner.list'),
  LIVE_LIST: stateKey<unknown>('live.list'),
  LIVE_NEAR_LIST: stateKey<unknown>('live.near_list'),
  LIVE_REPLAY_LIST: stateKey<unknown>('live.replay_list'),
  LIVE_PROMOTE_LIST: stateKey<unknown>('live.promote_list'),
  LIVE_SEARCH_GOODS_PARAMS: stateKey<unknown>('live.goods_search_params'),
  LIVE_DESC_GOODS_LIST: stateKey<unknown>('live.desc_goods_list'),
  LIVE_INTRO: stateKey<unknown>('live.intro'),
};
