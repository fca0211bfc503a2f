import { stateKey } from '../stateKey';

export const videoKeys = {
  VIDEO_PLAY_NEXT_AUTO: stateKey<unknown>('video.play_next_auto'),
  VIDEO_PLAY_WITHOUT_WIFI: stateKey<unknown>('video.play_without_wifi'),
  VIDEO_FILTER_CATEGORY_SELECTED: stateKey<unknown>('video.filter_category.selected'),
  VIDEO_TAB_COLLECT_LIST: stateKey<unknown>('video.tab_collect.list'),
  VIDEO_TAB_NEW_TIMESTAMP: stateKey<unknown>('video.tab_new.timestamp'),
  VIDEO_TAB_NEW_MORE_LIST_TIMESTAMP: stateKey<unknown>('video.tab_new.more_list_timestamp'),
  VIDEO_TAB_NEW_LIST: stateKey<unknown>('video.tab_new.list'),
  VIDEO_TAB_NEW_TOTAL: stateKey<unknown>('video.tab_new.total'),
  VIDEO_TAB_NEW_INCREASE: stateKey<unknown>('video.tab_new.increase'),
  VIDEO_TAB_NEW_ALL_LOADED: stateKey<unknown>('video.tab_new.all_loaded'),
  VIDEO_SEARCH_RESULT: stateKey<unknown>('video.search.result'),
  VIDEO_LATEST_NEWS_GOOD_COUNT: stateKey<unknown>('video.latest_news_good_count'),
};
