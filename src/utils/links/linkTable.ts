import type { Move } from '@/framework/navigation/ScreenParams';
import { formatStrToJson } from '../common/formatStrToJson';
import { isSignedIn } from '../user/isSignedIn';
import { URL_TYPE, type LinkEntry, type UrlParseResult, type UrlType } from './linkTypes';
import { isDownload, isForWechat } from './platformSites';
import { id, match, query, whole } from './readers';

/** Links inside of other links are URL-encoded: matches both forms. */
const pattern = (text: string): RegExp =>
  new RegExp(
    text.replace(/<(\w+)>/g, (_all, name: string) => ({ sep: '(/|%2f)', q: '(\\?|%3f)', eq: '(=|%3d)' })[name] ?? ''),
    'i',
  );

const sameStyle: LinkEntry['toDestination'] = (value) => {
  const { img_url, gid } = formatStrToJson<{ img_url: string; gid: string }>(String(value));
  if (img_url && gid) return ['ROUTES_SEARCH_STU_RESULT', { type: 'all', img_url, gid: Number(gid) }];
  return img_url ? '未识别宝贝ID' : '宝贝缺少主图';
};

/** All links that a screen of the app can show. The order matters: the first matching entry is used. */
export const linkTable: readonly LinkEntry[] = [
  {
    type: URL_TYPE.SKS,
    pattern: pattern('<sep>search-entry<sep>search-result'),
    read: query,
    toDestination: (value) => {
      const { keyword = '', sort = '' } = formatStrToJson<{ keyword: string; sort: string }>(String(value));
      return ['ROUTES_SEARCH_RESULT', { type: 'goods', keyword, sort }];
    },
  },
  { type: URL_TYPE.SAME, pattern: pattern('<sep>search<sep>stu'), read: query, toDestination: sameStyle },
  {
    type: URL_TYPE.KIDSWEAR,
    pattern: pattern('<sep>(kidswear|kiswear)'),
    read: match,
    toDestination: () => ['ROUTES_SEARCH_KIDSWEAR'],
  },
  {
    type: URL_TYPE.FREESHIPPING,
    pattern: pattern('<sep>(freeShippingSpecial)'),
    read: match,
    toDestination: () => ['ROUTES_SEARCH_FREE_SHIPPING'],
  },
  {
    type: URL_TYPE.HOMEWARE,
    pattern: pattern('<sep>(homewear)'),
    read: match,
    toDestination: () => ['ROUTES_SEARCH_HOMEWARE'],
  },
  {
    type: URL_TYPE.SIGNUP,
    pattern: /#signup/i,
    read: match,
    toDestination: () => (isSignedIn() ? '您已登录' : ['ROUTES_USER_LOGIN', { title: '请先登录' }]),
  },
  { type: URL_TYPE.DISCOVER, pattern: pattern('<sep>discover'), read: match },
  {
    type: URL_TYPE.FACTORYDETAIL,
    pattern: pattern('<sep>(gongchang)<sep>(detail<q>id<eq>)?(\\d+)'),
    read: match,
    toDestination: (groups) => ['ROUTES_FACTORY_DETAIL', { id: groups[7] ?? '' }],
  },
  {
    type: URL_TYPE.FACTORYLIST,
    pattern: pattern('<sep>(gongchang)(<sep>?$|<sep>list)'),
    read: match,
    toDestination: () => ['ROUTES_FACTORY_LIST'],
  },
  {
    type: URL_TYPE.FLAGSHIP,
    pattern: pattern('<sep>(qijian|flagshop)(<sep>?$|<q>)'),
    read: match,
    toDestination: () => ['ROUTES_SHOP_FLAGSHIP'],
  },
  {
    type: URL_TYPE.RANKLIST,
    pattern: pattern('(ranklist)(<q>cate_type<eq>?(\\d+))?'),
    read: match,
    toDestination: (groups) => ['ROUTES_SHOP_RANK_LIST', { rankID: groups[5] }],
  },
  {
    type: URL_TYPE.SHOP,
    pattern: /(shop|shop_id|card)(\/|=)?(\d+)/i,
    read: id,
    toDestination: (sid, channel) => ['ROUTES_SHOP_DETAIL', { id: Number(sid), channel }],
  },
  {
    type: URL_TYPE.ITEM,
    pattern: /(gid_unique|gid)(\/|=)?/i,
    read: id,
    toDestination: (gid, channel) => ['ROUTES_ITEM_DETAIL', { id: String(gid), channel }],
  },
  {
    type: URL_TYPE.ITEMNEW,
    pattern: pattern('<sep>(item)<sep>(\\d+)'),
    read: match,
    toDestination: (groups, channel) => ['ROUTES_ITEM_DETAIL', { id: groups[4] ?? '', channel }],
  },
  {
    type: URL_TYPE.DOMAIN,
    pattern: /^https?:/i,
    read: whole,
    toDestination: (page) => {
      const url = String(page);
      if (isDownload(url)) return '您已安装Tavo货源';
      return isForWechat(url) ? '请在微信中打开' : ['ROUTES_VOSK_WEBVIEW', { url }];
    },
  },
];

const entryOf = (type: UrlType): LinkEntry | undefined => linkTable.find((entry) => entry.type === type);

export const destinationOf = ({ type, value }: UrlParseResult, channel?: 1): Move | string | undefined =>
  entryOf(type)?.toDestination?.(value, channel);

/** The patterns of links to stalls and goods, for pages that intercept them. */
export const stallAndGoodsLinks = [URL_TYPE.SHOP, URL_TYPE.ITEM].map((type) => entryOf(type)!.pattern);
