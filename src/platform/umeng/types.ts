/** The owner of a third-party account. Older SDKs spell some fields differently. */
export interface ThirdPartyIdentity {
  openid?: string;
  accessToken?: string;
  access_token?: string;
  name?: string;
  screem_name?: string;
}

export interface FirmConfig {
  appKey: string;
  appSecret?: string;
  url?: string;
}

/** The app's ids and keys at each firm. */
export interface ShareConfig {
  appKey: string;
  channel?: string;
  appId: string;
  url: string;
  WeChat: FirmConfig;
  QQ: FirmConfig;
  Sina: FirmConfig;
  Alipay: FirmConfig;
}

/**
 * The share SDK. Codes: 200 success, -1 cancelled by the user; a message with "2008" says that the other app isn't
 * installed.
 */
export interface ShareSdk {
  /** The build lacks the firm's module: nobody can sign in through it. */
  isMissing?: boolean;
  init: (appKey: string, channel: string) => void;
  /** Not in every version. */
  setConfigs?: (config: ShareConfig) => void;
  /** Absent where nothing can be shared through it. */
  share?: (
    text: string,
    icon: string,
    link: string,
    title: string,
    platform: number,
    done: (code: number, message: string) => void,
  ) => void;
  auth: (platform: number, done: (code: number, result: ThirdPartyIdentity | string) => void) => void;
}
