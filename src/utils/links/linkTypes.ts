import type { Move } from '@/framework/navigation/ScreenParams';

/** What a link of the platform shows. */
export const URL_TYPE = {
  SKS: 'SKS',
  SAME: 'SAME',
  KIDSWEAR: 'KIDSWEAR',
  FREESHIPPING: 'FREESHIPPING',
  HOMEWARE: 'HOMEWARE',
  SIGNUP: 'SIGNUP',
  DISCOVER: 'DISCOVER',
  FACTORYLIST: 'FACTORYLIST',
  FACTORYDETAIL: 'FACTORYDETAIL',
  FLAGSHIP: 'FLAGSHIP',
  RANKLIST: 'RANKLIST',
  SHOP: 'SHOP',
  ITEM: 'ITEM',
  ITEMNEW: 'ITEMNEW',
  DOMAIN: 'DOMAIN',
} as const;

export type UrlType = keyof typeof URL_TYPE;

/** JSON text of the query, the pattern's match with its groups, an id or the whole address, depending on the type. */
export type UrlValue = string | readonly string[];

export interface UrlParseResult {
  type: UrlType;
  value: UrlValue;
}

export interface LinkEntry {
  type: UrlType;
  pattern: RegExp;
  /** Undefined when the link is of another type. */
  read: (url: string, pattern: RegExp) => UrlValue | undefined;
  /**
   * The screen for the link, or an error message when the link is incomplete; undefined when the app has no screen for
   * it. `channel` is 1 for a link on a web page of goods.
   */
  toDestination?: (value: UrlValue, channel?: 1) => Move | string | undefined;
}
