import type { ApiRequest } from './ApiRequest';

/** How a failed call is handled. */
export interface FailureOptions<Throws extends boolean = boolean> {
  /** False: an invalid user token doesn't open the login screen. The default with `isSkipAuth`. */
  isGotoLogin?: boolean;
  /** Shows a message about the failure; screens show their own. Builds for development and pre-production always do. */
  isShowError?: boolean;
  /** False: a failed call returns undefined instead of throwing. */
  isThrowError?: Throws;
}

/** The second argument of every call of the table. */
export interface ApiCallOptions<Throws extends boolean = boolean>
  extends FailureOptions<Throws>, Pick<ApiRequest, 'isSkipAuth' | 'isValidResult' | 'cache' | 'cookies'> {
  /** The call is never repeated, not even after the user token was renewed. */
  disableRetry?: boolean;
  /** Merged with the common headers. `API_HEADER.V2` is such a set of options. */
  headers?: Readonly<Record<string, string>>;
}
