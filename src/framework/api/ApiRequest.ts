import type { HttpMethod } from './table/entry';

/** How long and how often an answer may be reused. */
export interface CacheConfig {
  /** The number of later calls that may reuse the answer. */
  maxCacheTimes: number;
  /** Seconds. */
  expire?: number;
  cacheKey?: string;
  paramKey?: string;
}

/** `true` allows one reuse, a number that many. */
export type CacheOption = boolean | number | CacheConfig;

/** A request to the gateway or another host. */
export interface ApiRequest {
  method?: HttpMethod;
  headers?: Record<string, string | undefined>;
  cookies?: Record<string, string>;
  query?: Record<string, unknown>;
  /** Only with POST and PUT: a record, sent as JSON, or a form. */
  data?: object;
  /** The install id. */
  tid?: string;
  /** The request goes without the user token. */
  isSkipAuth?: boolean;
  /** False: the answer is accepted whatever its code. */
  isValidResult?: boolean;
  cache?: CacheOption;
  /** The lists that the answer must contain, from the call's entry in the table. */
  lists?: unknown;
  /** The gateway's name for the call. */
  action?: string;
  /** False once the gateway client has repeated the call. */
  isAutoRetry?: boolean;
  /** Seconds. */
  timeout?: number;
  ip?: string;
}
