import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { ApiClient } from '../api/ApiClient';
import { startClient } from '../api/fakeGateway';
import { CONSTANTS } from '../config/constants';
import { Store } from '../store/Store';
import { Session } from './Session';
import { UserToken } from './UserToken';

const SITES = 'Tavo.api.site.list';
const RENEW = 'Tavo.passportv2.token.renew';

const failureOf = (call: Promise<unknown>): Promise<unknown> =>
  call.then(
    () => 'no failure',
    (error: unknown) => error,
  );

/** A client whose user token the platform no longer takes; `renewed` is what a renewal answers. */
const startExpired = async (renewed: string) => {
  const started = await startClient({ token: 'old' });
  const { gateway } = started;
  gateway.answers[RENEW] = () => {
    if (renewed) gateway.userTokens.add(renewed);
    return { code: 0, data: { token: renewed } };
  };
  const countOf = (call: string): number => gateway.calls.filter((made) => made === call).length;
  return { ...started, countOf };
};

beforeEach(() => {
  vi.spyOn(console, 'warn').mockReturnValue();
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

describe('an expired user token', () => {
  it('is renewed once for all, and every call repeated once', async () => {
    const { gateway, showError, gotoLogin, countOf } = await startExpired('new');
    const calls = Array.from({ length: 5 }, () => ApiClient.site.getSiteList());
    // A late answer finds the token renewed already.
    const late = ApiClient.site.getSiteCategory();
    gateway.answers['Tavo.api.site.cate'] = () => ({ code: 0, data: [] });
    await Promise.all([...calls, late]);
    expect([countOf(RENEW), countOf(SITES)]).toEqual([1, 10]);
    expect(gateway.received.at(-1)?.query.goms_user).toBe('new');
    expect([Store.get(CONSTANTS.TOKEN_KEY), localStorage.getItem('@jwtvalue')]).toEqual(['new', 'new']);
    expect(showError).not.toHaveBeenCalled();
    expect(gotoLogin).not.toHaveBeenCalled();
  });

  it('leads to one login for all, after which the calls go on', async () => {
    const { gateway, session, gotoLogin } = await startExpired('');
    gotoLogin.mockImplementation(ApiClient.onPause);
    const calls = [ApiClient.site.getSiteList(), ApiClient.site.getSiteList()];
    await vi.waitFor(() => expect(gotoLogin).toHaveBeenCalled());
    gateway.userTokens.add('fresh');
    session.onRefreshSuccess('fresh');
    expect(await Promise.all(calls)).toMatchObject([{ code: 0 }, { code: 0 }]);
    expect(gotoLogin).toHaveBeenCalledOnce();
  });

  it.each(['an empty renewal', 'a refused renewal'])('ends quietly when the login is closed after %s', async (kind) => {
    const { gateway, session, gotoLogin, showError } = await startExpired('');
    if (kind === 'a refused renewal') gateway.answers[RENEW] = () => ({ code: 90401, msg: '登录已失效' });
    const call = failureOf(ApiClient.site.getSiteList({}, { isShowError: true }));
    await vi.waitFor(() => expect(gotoLogin).toHaveBeenCalled());
    ApiClient.onResume();
    session.onRefreshCancel();
    expect(await call).toMatchObject({ code: 2001, msg: '登录取消' });
    expect(gotoLogin).toHaveBeenCalledOnce();
    expect(showError).not.toHaveBeenCalled();
  });

  it('fails a call that must not lead to a login', async () => {
    const { gotoLogin, countOf } = await startExpired('');
    expect(await failureOf(ApiClient.site.getSiteList({}, { isGotoLogin: false }))).toMatchObject({ code: 90401 });
    expect(countOf(SITES)).toBe(1);
    expect(gotoLogin).not.toHaveBeenCalled();
    expect(localStorage.getItem('@jwtvalue')).toBeNull();
  });

  it('is renewed for a call that must not be repeated', async () => {
    const { countOf, session } = await startExpired('new');
    expect(await failureOf(ApiClient.site.getSiteList({}, { disableRetry: true }))).toMatchObject({ code: 90401 });
    expect([countOf(SITES), session.jwt]).toEqual([1, 'new']);
  });

  it('outlives a renewal that never reached the platform', async () => {
    const { gateway, session } = await startExpired('');
    gateway.answers[RENEW] = () => Promise.reject(new TypeError('Failed to fetch'));
    expect(await UserToken.checkToken(true)).toBe('old');
    expect(session.jwt).toBe('old');
    await vi.waitFor(() => expect(localStorage.getItem('@jwtvalue')).toBe('old'));
  });
});

describe('the session', () => {
  it('comes back after a restart, with its copy in the state', async () => {
    await startClient({ token: 'kept' });
    await vi.waitFor(() => expect(localStorage.getItem('@jwtvalue')).toBe('kept'));
    const session = new Session();
    await session.init();
    expect([session.jwt, session.isExpired(), Store.get(CONSTANTS.TOKEN_KEY)]).toEqual(['kept', false, 'kept']);
  });

  it('is empty when the storage is', async () => {
    await startClient();
    const session = new Session();
    await session.init();
    expect([session.jwt, session.expired, session.isExpired()]).toEqual(['', 0, true]);
    expect([await UserToken.checkToken(), await UserToken.refreshToken()]).toEqual(['', false]);
  });

  it('keeps a logout that comes right after a login', async () => {
    const { session } = await startClient();
    session.onRefreshSuccess('short');
    await session.clearSession();
    expect(localStorage.getItem('@jwtvalue')).toBeNull();
  });

  it('tells a failed renewal to whoever waits for a login', async () => {
    const { session } = await startExpired('');
    const wait = failureOf(session.awaitAuthorizing());
    expect(await UserToken.checkToken(true)).toBe('');
    expect(await wait).toMatchObject({ code: 2002, msg: '授权失败, 请登录后再操作' });
  });
});
