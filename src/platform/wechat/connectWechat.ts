import { randomUUID } from 'expo-crypto';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import type { NativeAnswer, NativeMessage, NativeWechat } from './NativeWechat';
import type { WechatImage, WechatSdk, WechatShareResult } from './types';
import { coverOf, fileOf } from './wechatPictures';

const NOT_OPENED = -6;

const toError = (code: number, words?: string | null): Error => new Error(`${words || '微信返回错误'}（${code}）`);

/** WeChat refuses messages with longer texts, in bytes. */
const [LONGEST_TITLE, LONGEST_DESCRIPTION] = [512, 1024];

const cutTo = (limit: number, text?: string): string | undefined => {
  let rest = limit;
  return (
    text &&
    Array.from(text)
      .filter((character) => (rest -= utf8ToBytes(character).length) >= 0)
      .join('')
  );
};

/** Turns the native module's calls and events into the app's interface. */
export const connectWechat = (native: NativeWechat): WechatSdk => {
  let pendingAnswer: { remove: () => void } | undefined;

  const open = async (opening: Promise<boolean>): Promise<void> => {
    if (!(await opening)) throw toError(NOT_OPENED);
  };

  /** WeChat's answers don't name their request, and often there is none: only the newest request waits for one. */
  const request = async (
    send: () => Promise<boolean>,
    isAnswer: (answer: NativeAnswer) => boolean,
  ): Promise<NativeAnswer> => {
    pendingAnswer?.remove();
    const answer = new Promise<NativeAnswer>((resolve) => {
      const subscription = native.addListener('onAnswer', (given) => {
        if (!isAnswer(given)) return;
        subscription.remove();
        resolve(given);
      });
      pendingAnswer = subscription;
    });
    await open(send());
    return answer;
  };

  const share = async (message: NativeMessage): Promise<WechatShareResult> => {
    const title = cutTo(LONGEST_TITLE, message.title);
    const description = cutTo(LONGEST_DESCRIPTION, message.description);
    // The iOS bridge treats undefined values as given ones, and the platform's records have null in place of a text.
    const texts = Object.entries({ ...message, title, description }).filter(
      ([, value]) => value !== undefined && value !== null,
    );
    const given = Object.fromEntries(texts) as unknown as NativeMessage;
    const { errCode, errStr } = await request(
      () => native.share(given),
      ({ to }) => to === 'share',
    );
    return { errCode, errStr: errStr ?? '', type: 'SendMessageToWX.Resp' };
  };

  const shareImage = async ({ scene, imageUrl }: WechatImage): Promise<WechatShareResult> => {
    const picture = await fileOf(imageUrl);
    return share({ scene, picture, cover: await coverOf(picture) });
  };

  return {
    registerApp: (appId, universalLink) => native.register(appId, universalLink),
    isInstalled: () => native.isInstalled(),
    sendAuthRequest: async (scope) => {
      // Any app can send an answer. Without this random text in it, one could sign the user in to a stranger's account.
      const state = randomUUID();
      const { errCode, errStr, code } = await request(
        () => native.signIn(scope, state),
        (answer) => answer.to === 'signIn' && (answer.errCode !== 0 || answer.state === state),
      );
      if (errCode !== 0 || !code) throw toError(errCode, errStr);
      return { errCode, errStr: '', code };
    },
    shareImage,
    shareLocalImage: shareImage,
    shareMiniProgram: async ({ hdImageUrl, thumbImageUrl, withShareTicket, ...card }) =>
      share({
        ...card,
        withShareTicket: withShareTicket === 'true',
        cover: await coverOf(hdImageUrl || thumbImageUrl),
      }),
    shareWebpage: async ({ thumbImageUrl, ...page }) => share({ ...page, cover: await coverOf(thumbImageUrl) }),
    launchMiniProgram: async ({ userName }) => {
      await open(native.launchMiniProgram(userName));
      return { errCode: 0, errStr: '' };
    },
  };
};
