/*
 * Holds the table of placeholder kinds and the rules that turn an error code into one of them.
 * `typeOfError` picks a key, and `kindOf` looks up the picture and default texts behind it. The
 * type of the keys is derived from the table, so a new entry extends it without further changes.
 */
import type { ImageSourcePropType } from 'react-native';
import { CONSTANTS } from '@/framework/config/constants';
import ph_address from '../vosk-img/ph_address.png';
import ph_daifa from '../vosk-img/ph_daifa.png';
import ph_item from '../vosk-img/ph_item.png';
import ph_networking from '../vosk-img/ph_networking.png';
import ph_nodata from '../vosk-img/ph_nodata.png';
import ph_order from '../vosk-img/ph_order.png';
import ph_server from '../vosk-img/ph_server.png';
import ph_shop from '../vosk-img/ph_shop.png';

interface Kind {
  picture: ImageSourcePropType;
  title?: string;
  message?: string;
  buttonText?: string;
}

const CALM = '别紧张，试试看刷新页面';

/** Placeholders for missing content. For kinds without texts, the screen provides them. */
export const placeholderKinds = {
  default: { picture: ph_server, title: '请求出错了', message: CALM, buttonText: '刷新试试' },
  server: { picture: ph_server, title: '服务器出错了', message: '程序猿小哥正在抢修中', buttonText: '刷新试试' },
  timeout: { picture: ph_networking, title: '请求超时···', message: CALM, buttonText: '刷新试试' },
  daifa: {
    picture: ph_daifa,
    title: '进货车是空的',
    message: '如果自己不能亲自拿货\n记得还有Tavo代发为您服务',
  },
  item: { picture: ph_item },
  networking: { picture: ph_networking, title: '网络竟然崩溃了', message: CALM, buttonText: '重新加载' },
  order: { picture: ph_order },
  shop: { picture: ph_shop },
  address: { picture: ph_address },
  noData: { picture: ph_nodata },
} satisfies Record<string, Kind>;

export type PlaceholderType = keyof typeof placeholderKinds;

/**
 * Widens the entry to `Kind`, so that callers can read the optional texts even of kinds that have
 * none.
 */
export const kindOf = (type: PlaceholderType): Kind => placeholderKinds[type];

/** The kind for an error code: of the server's codes only the last digits count, such as those of 90500. */
export const typeOfError = (code: number | string | undefined): PlaceholderType | undefined => {
  // The string '0' is truthy and passes the first test, so the numeric comparison has to catch it.
  if (!code || Number(code) === 0) return undefined;
  if (Number(code) === CONSTANTS.NETWORK_ERROR_CODE) return 'networking';
  // Matches codes ending in 500 to 509: both 502 and 90500 give 'server', while 10000 goes on to
  // the last line and gives 'default'.
  if (/50\d$/.test(String(code))) return 'server';
  return Number(code) === CONSTANTS.APIS_TIMEOUT_LIMIT ? 'timeout' : 'default';
};
