import type { WechatScene } from './types';

/** A picture, a page of a mini program or a web page, whichever is given first. */
export interface NativeMessage {
  scene: WechatScene;
  title?: string;
  description?: string;
  /** A small JPEG in Base64. */
  cover?: string;
  /** A file of the phone. */
  picture?: string;
  userName?: string;
  path?: string;
  withShareTicket?: boolean;
  webpageUrl?: string;
}

export interface NativeAnswer {
  /** Absent in answers from mini programs. */
  to?: 'signIn' | 'share';
  errCode: number;
  errStr?: string | null;
  code?: string | null;
  state?: string | null;
}

/** `modules/wechat`. The sending calls return whether WeChat has opened; its answer comes later, or never. */
export interface NativeWechat {
  register: (appId: string, universalLink: string) => Promise<boolean>;
  isInstalled: () => Promise<boolean>;
  signIn: (scope: string, state: string) => Promise<boolean>;
  share: (message: NativeMessage) => Promise<boolean>;
  launchMiniProgram: (userName: string) => Promise<boolean>;
  addListener: (event: 'onAnswer', listener: (answer: NativeAnswer) => void) => { remove: () => void };
}
