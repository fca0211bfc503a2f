import { settings } from '../settings';

/** Call options for another version of an interface than the usual "v1". */
export const API_HEADER = {
  V2: { headers: { 'Api-Version': 'v2' } },
  V3: { headers: { 'Api-Version': 'v3' } },
} as const;

/** The object storage that post videos are uploaded to. */
export const OSS = {
  ENDPOINT: settings.ossEndpoint,
  BUCKET_NAME: 'api-tavovosk',
} as const;

/** The common name of screens' route-parameter records. */
export const NavigationParams = {} as const;
