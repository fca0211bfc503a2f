import type { HttpMethod } from './table/entry';

/** How an answer may be used again. */
export interface CacheConfig {
  /** How many later calls one answer serves. */
  maxCacheTimes: number;
  /** Seconds. */
  expire?: number;
  cacheKey?: string;
  paramKey?: string;
}

/** `true` is one reuse, a number that many. */
export type CacheOption = boolean | number | CacheConfig;

/** One request on its way to the gateway or a plain host. */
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
  /** False: the answer is taken whatever its code. */
  isValidResult?: boolean;
  cache?: CacheOption;
  /** The lists of the answer, as the call's line names them. */
  lists?: unknown;
  /** The gateway's name of the call. */
  action?: string;
  /** False once the gateway has repeated the call. */
  isAutoRetry?: boolean;
  /** Seconds. */
  timeout?: number;
  ip?: string;
}
