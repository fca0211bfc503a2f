import { expect, it, vi } from 'vitest';
import { connectWechat } from './connectWechat';
import { isWechatAnswer } from './isWechatAnswer';
import type { NativeAnswer, NativeMessage, NativeWechat } from './NativeWechat';

const STRANGERS = { to: 'signIn', errCode: 0, code: 'stranger', state: '' } as const;

const playPhone = () => {
  const listeners = new Set<(answer: NativeAnswer) => void>();
  const native = {
    register: vi.fn(async () => true),
    isInstalled: async () => true,
    signIn: vi.fn(async (_scope: string, _state: string) => true),
    share: vi.fn(async (_message: NativeMessage) => true),
    launchMiniProgram: vi.fn(async () => true),
    addListener: (_event, hear) => {
      listeners.add(hear);
      return { remove: () => void listeners.delete(hear) };
    },
  } satisfies NativeWechat;
  const answer = (given: NativeAnswer): void => listeners.forEach((hear) => hear(given));
  return { native, answer, listeners, wechat: connectWechat(native) };
};

const page = { scene: 0, webpageUrl: 'https://tavo.test', title: '连衣裙' } as const;

it('signs in with the answer to its own request only', async () => {
  const { native, answer, listeners, wechat } = playPhone();
  const signIn = wechat.sendAuthRequest('snsapi_userinfo');
  const state = native.signIn.mock.calls[0]?.[1];
  expect(state).toMatch(/^.{20,}$/);
  answer(STRANGERS);
  answer({ to: 'share', errCode: 0 });
  answer({ to: 'signIn', errCode: 0, code: 'mine', state });
  expect(await signIn).toEqual({ errCode: 0, errStr: '', code: 'mine' });
  expect(listeners.size).toBe(0);
});

it.each([
  [-2, /-2/],
  [-4, /-4/],
])('fails to sign in with the code %i', async (errCode, words) => {
  const { answer, wechat } = playPhone();
  const signIn = wechat.sendAuthRequest('snsapi_userinfo');
  answer({ to: 'signIn', errCode, errStr: null });
  await expect(signIn).rejects.toThrow(words);
});

it.each([0, -2])('returns the result of a share: %i', async (errCode) => {
  const { native, answer, wechat } = playPhone();
  const share = wechat.shareWebpage(page);
  await vi.waitFor(() => expect(native.share.mock.calls).toStrictEqual([[page]]));
  answer({ to: 'share', errCode, errStr: null });
  expect(await share).toEqual({ errCode, errStr: '', type: 'SendMessageToWX.Resp' });
});

it('cuts texts that WeChat would refuse, between two characters', async () => {
  const { native, wechat } = playPhone();
  void wechat.shareWebpage({ ...page, title: `A${'衣'.repeat(255)}`, description: '👗'.repeat(300) });
  await vi.waitFor(() => expect(native.share).toHaveBeenCalled());
  expect(native.share.mock.lastCall).toMatchObject([{ title: `A${'衣'.repeat(170)}`, description: '👗'.repeat(256) }]);
});

it('leaves out what the platform doesn’t know', async () => {
  const { native, wechat } = playPhone();
  void wechat.shareWebpage({ ...page, title: null as never, description: undefined });
  await vi.waitFor(() => expect(native.share.mock.calls).toStrictEqual([[{ scene: 0, webpageUrl: page.webpageUrl }]]));
});

it('fails where WeChat does not open', async () => {
  const { native, wechat } = playPhone();
  native.share.mockResolvedValue(false);
  native.launchMiniProgram.mockResolvedValue(false);
  await expect(wechat.shareWebpage(page)).rejects.toThrow('-6');
  await expect(wechat.launchMiniProgram({ userName: 'gh_1' })).rejects.toThrow('-6');
});

it.each([
  ['https://links.tavo.test/app/wx0123456789abcdef/oauth?code=1&state=2', true],
  ['https://links.tavo.test/app/goods/1', false],
  ['https://links.tavo.test/app/goods/1?from=/wx0123456789abcdef/', false],
])('knows the links that are meant for the SDK: %s', (url, isAnswer) => {
  expect(isWechatAnswer(url)).toBe(isAnswer);
});
