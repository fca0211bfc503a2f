import { describe, expect, it, vi } from 'vitest';
import { Toast } from '@/components/overlay/Toast';
import { resolveOnReturn } from '../wechat/resolveOnReturn';
import { auth as authWithWechat } from '../wechat/auth';
import { shareSdk, WechatLib } from '../outsideFirms';
import { auth, PLATFORM, share } from './UMShare';

const outcome = (work: Promise<unknown>): Promise<unknown> =>
  work.catch((error: { code?: number; msg?: string }) => [error.code, error.msg]);

describe('what the share SDK reports', () => {
  it.each([
    [200, 'share success', 'share success'],
    [-1, '', [-1, '分享已取消']],
    [0, 'error 2008', [2008, '未安装应用']],
    [5, 'no network', [5, 'no network']],
  ])('a share with code %i and "%s"', async (code, message, expected) => {
    shareSdk.share = (...given) => given[5](code, message);
    const shared = outcome(share({ platform: PLATFORM.UMSocialPlatformType_QQ }));
    delete shareSdk.share;
    expect(await shared).toEqual(expected);
  });

  it.each([
    [200, { openid: '1' }, { openid: '1' }],
    [-1, '', [-1, '授权已取消']],
    [0, '2008', [0, '授权时发生异常']],
    [2008, '2008', [2008, '未安装应用']],
    [7, '', [7, '授权失败']],
  ])('a sign-in with code %i', async (code, result, expected) => {
    vi.spyOn(shareSdk, 'auth').mockImplementation((_platform, done) => done(code, result));
    expect(await outcome(auth(PLATFORM.UMSocialPlatformType_QQ))).toEqual(expected);
  });
});

describe('WeChat', () => {
  it('counts as cancelled a second after the user is back without an answer, unless they left again', async () => {
    vi.useFakeTimers();
    const visible = vi.spyOn(document, 'visibilityState', 'get');
    const turn = (state: DocumentVisibilityState): void => {
      visible.mockReturnValue(state);
      document.dispatchEvent(new Event('visibilitychange'));
    };
    const settled = vi.fn();
    void resolveOnReturn(new Promise(() => undefined)).then(settled);
    turn('visible');
    await vi.advanceTimersByTimeAsync(900);
    turn('hidden');
    await vi.advanceTimersByTimeAsync(5000);
    expect(settled).not.toHaveBeenCalled();
    turn('visible');
    await vi.advanceTimersByTimeAsync(1000);
    expect(settled).toHaveBeenCalledWith({ errCode: -1, errStr: 'unknow' });
  });

  it.each([
    ['-2', '用户取消'],
    ['errCode: -6', '微信启动失败'],
  ])('explains the failure "%s"', async (message, msg) => {
    vi.spyOn(WechatLib, 'sendAuthRequest').mockRejectedValue(new Error(message));
    await expect(authWithWechat()).rejects.toMatchObject({ msg });
  });

  it('gives up when WeChat’s server stays silent, and shows meanwhile that it works', async () => {
    vi.useFakeTimers();
    vi.spyOn(WechatLib, 'sendAuthRequest').mockResolvedValue({ errCode: 0, errStr: '', code: '1' });
    const silence = (_url: unknown, { signal }: RequestInit = {}) =>
      new Promise<Response>((_resolve, reject) =>
        signal?.addEventListener('abort', () => reject(new Error('Aborted'))),
      );
    vi.spyOn(globalThis, 'fetch').mockImplementation(silence);
    const loading = vi.spyOn(Toast, 'loading');
    const failure = expect(authWithWechat()).rejects.toThrow('网络连接失败');
    await vi.advanceTimersByTimeAsync(15_000);
    await failure;
    expect(loading).toHaveBeenCalledWith('授权成功, 处理中', 15);
  });

  it('lets go of a sign-in whose user comes back without an answer', async () => {
    vi.useFakeTimers();
    vi.spyOn(WechatLib, 'sendAuthRequest').mockReturnValue(new Promise(() => undefined));
    const failure = expect(authWithWechat()).rejects.toMatchObject({ msg: '用户取消' });
    document.dispatchEvent(new Event('visibilitychange'));
    await vi.advanceTimersByTimeAsync(1000);
    await failure;
  });
});
