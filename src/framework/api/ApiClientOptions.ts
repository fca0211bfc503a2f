import type { PinInfo } from './exchange/sslPinningFetch';
import type { AppFeConfig } from './records/appConfig';
import type { ApiMapEntry } from './table/entry';

export type ApiTable = Readonly<Record<string, Readonly<Record<string, ApiMapEntry>>>>;

/** Set at start-up: the gateway, and callbacks into layers that the client must not import. */
export interface ApiClientOptions {
  /** Base address by service, for the servers outside the gateway. */
  host: Readonly<Record<string, string>>;
  apiMap: ApiTable;
  appVersion: string;
  gwName: string;
  /** Decrypts the gateway's app secret. */
  gwKey: string;
  gwAddress: string;
  gwType: string;
  pkInfo?: PinInfo;
  /** Renews the user token; an empty text when nobody is signed in any more. */
  checkToken: () => Promise<string | undefined>;
  /** Opens the login unless it is open, and waits until it has closed. */
  gotoLogin: () => Promise<void>;
  showError: (message: string) => void;
  /** The remote configuration, which says whether certificate pinning is required. */
  getAppConfig: () => Promise<AppFeConfig>;
}
