/** Where a share goes: a chat, the timeline, the favourites or one given chat. */
export type WechatScene = 0 | 1 | 2 | 3;

export interface WechatImage {
  scene: WechatScene;
  imageUrl: string;
}

export interface WechatWebpage {
  scene: WechatScene;
  webpageUrl: string;
  title: string;
  description?: string;
  thumbImageUrl?: string;
}

export interface WechatMiniProgram {
  scene: WechatScene;
  /** The mini program's original id. */
  userName: string;
  path: string;
  /** For versions of WeChat without mini programs. */
  webpageUrl: string;
  title?: string;
  hdImageUrl?: string;
  thumbImageUrl?: string;
  withShareTicket?: 'true' | 'false';
}

export interface WechatShareResult {
  /** 0 or absent: shared. */
  errCode?: number;
  errStr?: string;
  /** Present only when WeChat itself has answered. */
  type?: string;
}

export interface WechatAuthAnswer {
  errCode: number;
  errStr: string;
  /** WeChat's servers exchange it for the user's ids. */
  code: string;
}

/** WeChat's SDK, as far as the app uses it. Calls fail where WeChat isn't installed. */
export interface WechatSdk {
  registerApp: (appId: string, universalLink: string) => Promise<boolean>;
  isInstalled: () => Promise<boolean>;
  sendAuthRequest: (scope: string) => Promise<WechatAuthAnswer>;
  shareImage: (image: WechatImage) => Promise<WechatShareResult>;
  /** `imageUrl` is a file of the phone. */
  shareLocalImage: (image: WechatImage) => Promise<WechatShareResult>;
  shareMiniProgram: (card: WechatMiniProgram) => Promise<WechatShareResult>;
  shareWebpage: (page: WechatWebpage) => Promise<WechatShareResult>;
  launchMiniProgram: (program: { userName: string }) => Promise<WechatShareResult>;
}
