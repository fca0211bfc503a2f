import { stateKey } from '../store/stateKey';

/** Codes and names that many features share. */
export const CONSTANTS = {
  RESPONSE_CODE_OK: 0,
  API_RESPONSE_OK: 200,
  UNAUTH_ERROR_CODE: 401,
  NETWORK_ERROR_CODE: 777,
  APIS_TIMEOUT_LIMIT: -777,
  UNDEFINED_ERROR_CODE: 10000,
  RESPONSE_TOKEN_INVALID: 90401,
  GOODS_INVAILED_CODE: 100200,
  /** The state's copy of the user token. */
  TOKEN_KEY: stateKey<string>('globals.token'),
  ROUTES_MAIN: 'ROUTES_MAIN',
  ROUTES_LOGIN: 'ROUTES_LOGIN',
  ACTIONTYPES_LOGGED_IN: 'Navigation/LOGGED_IN',
  ACTIONTYPES_LOGGED_OUT: 'Navigation/LOGGED_OUT',
} as const;
