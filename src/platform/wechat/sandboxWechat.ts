import { promptChoice } from '../promptChoice';
import { chooseAccount } from '../promptChoice/chooseAccount';
import type { WechatScene, WechatSdk, WechatShareResult } from './types';

const SCENES: Record<WechatScene, string> = { 0: '微信好友', 1: '朋友圈', 2: '微信收藏', 3: '指定好友' };

const CANCELLED = { errCode: -2, errStr: '-2' };

const share =
  (what: string) =>
  async ({ scene }: { scene: WechatScene }): Promise<WechatShareResult> => {
    const answer = await promptChoice(`沙箱：把${what}分享到${SCENES[scene]}？`, ['分享']);
    return answer === undefined ? CANCELLED : { errCode: 0, errStr: '', type: 'SendMessageToWX.Resp' };
  };

/** Simulates WeChat: the developer chooses the outcome and one of the sandbox's accounts in a dialog. */
export const sandboxWechat = (server: string): WechatSdk => ({
  registerApp: () => Promise.resolve(true),
  isInstalled: () => Promise.resolve(true),
  sendAuthRequest: async () => {
    const account = await chooseAccount(server, 'wechat', '微信');
    if (!account) throw new Error(CANCELLED.errStr);
    return { errCode: 0, errStr: '', code: account.id };
  },
  shareImage: share('图片'),
  shareLocalImage: share('图片'),
  shareMiniProgram: share('小程序'),
  shareWebpage: share('网页'),
  launchMiniProgram: async () => {
    if ((await promptChoice('沙箱：打开微信小程序？', ['打开'])) === undefined) throw new Error(CANCELLED.errStr);
    return { errCode: 0, errStr: '' };
  },
});
