import { buildConfig } from '../config/buildConfig';
import { createUuid } from '../config/createUuid';

/**
 * The state of a new install. Persisted values are merged into it at every start if they have the same type: so records
 * that are written field by field must be here, even if they are empty.
 */
export const createDefaultState = (): Record<string, unknown> => ({
  application: { version: buildConfig.version, feconfig: {} },
  temp: { account: {}, notice: {}, user: {} },
  index: { promote: {}, start_kept: {} },
  site: {
    list: [],
    list_v2: [],
    current: {
      zdid: 42,
      zd_name: '广州',
      zd_prefix: 'gz',
      zd_desc: '连衣裙、t恤、牛仔等',
      full_name: '广州(连衣裙、t恤、牛仔等)',
    },
    history: {},
  },
  search: { history: [] },
  user: {
    info: {},
    account: {},
    goods_search: [],
    shops_search: [],
    orders_search: [],
    search: {},
    collects: {},
    onekey: {},
    upload_setting: {},
  },
  order: { visited: [], return_tips: {} },
  cart: {},
  market: {},
  items: { detail: {} },
  shop: { list: [] },
  factory: {},
  session: { indexSameStyleBtnInfo: false },
  dictionary: { service_by_site: {} },
  url: {},
  notification: {},
  globals: {
    token: '',
    networkingLimit: { video: true, last_version: '' },
    video_play_compatible: false,
    screenFullHeight: null,
    tid: createUuid().toUpperCase(),
    position_switch: '',
    personal_switch: true,
    personal_position: {},
    guidance: {},
  },
  area: {},
  tab: {},
  news: {},
  video: { play_next_auto: false },
  cate: { first_cate: {}, second_cate: {}, second_cate_home: {} },
  notice: { readed: [] },
  live: {},
  points: {},
});
