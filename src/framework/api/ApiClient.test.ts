import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { CONSTANTS } from '../config/constants';
import { API_HEADER } from '../config/enums/constants';
import { ApiClient } from './ApiClient';
import { startClient } from './fakeGateway';

const SITES = 'Tavo.api.site.list';

/** Lets a call fail and gives the failure. */
const failureOf = (call: Promise<unknown>): Promise<unknown> =>
  call.then(
    () => 'no failure',
    (error: unknown) => error,
  );

beforeEach(() => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/** For the compiler only. */
export const typed = async () => {
  // @ts-expect-error a parameter of the wrong type
  await ApiClient.site.getSiteList({ cid: 1 });
  // @ts-expect-error parameters that are required
  await ApiClient.account.renewToken();
  const { data } = await ApiClient.site.getSiteList({}, { isShowError: true });
  const answer = await ApiClient.site.getSiteList({}, { isThrowError: false });
  // @ts-expect-error a failed call gives no value
  return [data[0]?.province_name, answer.data];
};

it('says so when start-up has not run', async () => {
  const another = './ApiClient?another';
  const module = (await import(/* @vite-ignore */ another)) as { ApiClient: typeof ApiClient };
  await expect(module.ApiClient.site.getSiteList()).rejects.toThrow('ApiClient.init has not run yet');
  await expect(module.ApiClient.getServerTime()).rejects.toThrow('ApiClient.init has not run yet');
});

describe('what a call sends', () => {
  it('leaves empty values out of a query and keeps them in a body', async () => {
    const { gateway } = await startClient({ token: 'user' });
    gateway.userTokens.add('user');
    await ApiClient.market.getShopFollow({ page: 0, pageSize: 20 } as never, API_HEADER.V2);
    await ApiClient.market.followShop({ page: 0, keyword: '' } as never, {
      isSkipAuth: true,
      cookies: { 'a b': '1;' },
    });
    const [get, post] = gateway.received.slice(2);
    expect(get).toMatchObject({
      method: 'GET',
      path: '/v5',
      query: { pageSize: '20', goms_user: 'user', goms_action: 'Tavo.api.shop.follow', _tid: 'TID' },
      headers: { 'api-version': 'v2', 'app-version': 'v6.6.62', 'app-platform': 'android' },
    });
    expect(get?.query).not.toHaveProperty('page');
    expect(post).toMatchObject({ method: 'POST', body: { page: 0, keyword: '', _tid: 'TID' } });
    expect(post?.query).toEqual({ goms_action: 'Tavo.api.shop.follow' });
    expect(post?.headers.cookie).toBe('a%20b=1%3B');
  });

  it('goes to the hosts outside the gateway with their own marks', async () => {
    const { gateway } = await startClient({ env: 'release', token: 'user' });
    gateway.userTokens.add('user');
    await ApiClient.seller.shopList();
    await ApiClient.request('/file/upload?version=1', { method: 'POST', data: { file: 'data:' }, isSkipAuth: true });
    const [list, upload] = gateway.received;
    expect(list?.path).toMatch(/^\/base\/api\//);
    expect(list?.query).toMatchObject({ goms_tag: 'pre', _tid: 'TID' });
    expect(list?.headers).toMatchObject({ authorization: 'user', cookie: 'fe_env_tag=pre' });
    expect(upload).toMatchObject({ path: '/file/upload', query: { version: '1' }, body: { file: 'data:' } });
    expect(upload?.headers.authorization).toBeUndefined();
  });
});

describe('the gateway', () => {
  it('shares one clock request and one token request among ten calls at start', async () => {
    const { gateway } = await startClient();
    await Promise.all(Array.from({ length: 10 }, () => ApiClient.site.getSiteList()));
    expect(gateway.calls).toEqual(['now', 'gettoken', ...Array.from({ length: 10 }, () => SITES)]);
  });

  it('cures a clock that went wrong and a dropped access token unseen', async () => {
    const { gateway, showError } = await startClient();
    await ApiClient.site.getSiteList();
    gateway.ahead = 1200;
    gateway.calls = [];
    await Promise.all([ApiClient.site.getSiteList(), ApiClient.site.getSiteList()]);
    expect(gateway.calls).toEqual([SITES, SITES, 'now', SITES, SITES]);
    gateway.accessTokens.clear();
    gateway.calls = [];
    await ApiClient.site.getSiteList();
    expect(gateway.calls).toEqual([SITES, 'gettoken', SITES]);
    expect(showError).not.toHaveBeenCalled();
  });

  it('gives up when the repeat is refused too', async () => {
    const { gateway } = await startClient();
    gateway.answers[SITES] = () => ({ code: 90407, msg: 'AccessToken无效' });
    expect(await failureOf(ApiClient.site.getSiteList())).toMatchObject({ code: 90407, msg: 'AccessToken无效' });
    expect(gateway.calls.filter((call) => call === SITES)).toHaveLength(2);
  });

  it('fetches a new access token beside the calls before the old one ends', async () => {
    const { gateway } = await startClient();
    await ApiClient.site.getSiteList();
    vi.setSystemTime(Date.now() + 6700_000);
    gateway.calls = [];
    await ApiClient.site.getSiteList();
    await ApiClient.site.getSiteList();
    expect(gateway.calls.toSorted()).toEqual([SITES, SITES, 'gettoken']);
  });

  it('is healthy when it tells its time', async () => {
    const { gateway } = await startClient();
    vi.spyOn(console, 'warn').mockReturnValue();
    expect(await ApiClient.checkGateway('https://gateway.test/v5')).toBe(true);
    expect(await ApiClient.getServerTime()).toBe(Math.floor(Date.now() / 1000));
    gateway.answers.now = () => new Response('<html>', { status: 502 });
    expect(await ApiClient.checkGateway('https://gateway.test/v5')).toBe(false);
  });
});

describe('failures', () => {
  it.each([
    [{ code: 90000, msg: '库存不足' }, 200, '库存不足', { code: 90000, msg: '库存不足' }],
    [{ code: 90429, msg: '操作太频繁' }, 200, '操作太频繁', { code: 90429 }],
    [{ code: 90500, msg: 'crash' }, 200, '请求出错了><', { code: 90500, msg: 'crash' }],
    [{ code: 90000, msg: '' }, 200, '系统繁忙，请稍后重试', { code: 90000 }],
    [{ code: 100200, msg: '已下架', data: { gid: 1 } }, 200, '请求出错了><', { code: 100200, data: { gid: 1 } }],
    [{}, 503, '服务器出错了', { code: 503, httpCode: 503 }],
    [{}, 510, '请求出错了><', { code: 510 }],
  ])('%j with status %i shows "%s"', async (answer, status, text, failure) => {
    const { gateway, showError } = await startClient();
    gateway.answers[SITES] = () => new Response(JSON.stringify(answer), { status });
    expect(await failureOf(ApiClient.site.getSiteList({}, { isShowError: true }))).toMatchObject(failure);
    expect(showError.mock.calls).toEqual([[text]]);
  });

  it('tells a lost connection from a slow server', async () => {
    const { gateway, showError } = await startClient();
    await ApiClient.site.getSiteList();
    gateway.answers[SITES] = () => Promise.reject(new TypeError('Failed to fetch'));
    expect(await failureOf(ApiClient.site.getSiteList({}, { isShowError: true }))).toMatchObject({
      code: CONSTANTS.NETWORK_ERROR_CODE,
      msg: '网络状况不太好哦, 请稍后重试',
    });
    gateway.answers[SITES] = () => new Promise<Response>(() => undefined);
    const slow = failureOf(ApiClient.site.getSiteList({}, { isShowError: true }));
    await vi.advanceTimersByTimeAsync(10_000);
    expect(await slow).toMatchObject({ code: CONSTANTS.APIS_TIMEOUT_LIMIT, msg: '服务器繁忙，请稍后重试' });
    expect(showError.mock.calls).toEqual([['网络竟然崩溃了'], ['服务器繁忙，请稍后重试']]);
  });

  it('stays quiet in production unless asked, and gives no value in place of an error when told so', async () => {
    const production = await startClient();
    production.gateway.answers[SITES] = () => ({ code: 90000, msg: '库存不足' });
    expect(await ApiClient.site.getSiteList({}, { isThrowError: false })).toBeUndefined();
    expect(production.showError).not.toHaveBeenCalled();
    const development = await startClient({ env: 'development' });
    development.gateway.answers[SITES] = () => ({ code: 90000, msg: '库存不足' });
    await ApiClient.site.getSiteList({}, { isThrowError: false, isShowError: false });
    expect(development.showError).toHaveBeenCalledWith('库存不足');
  });

  it('refuses a query that comes with data before anything is sent', async () => {
    const { gateway } = await startClient();
    const failure = await failureOf(ApiClient.request('/file', { data: { a: 1 } }));
    expect(failure).toMatchObject({ msg: '类型为“GET”对请求，不允许携带data数据。' });
    expect(gateway.calls).toEqual([]);
  });
});

describe('the response cache', () => {
  const cached = (times: number) => ApiClient.site.getSiteList({}, { cache: { maxCacheTimes: times, expire: 60 } });

  it('serves one answer as often as the call allows, and calls made at once together', async () => {
    const { gateway } = await startClient();
    const count = () => gateway.calls.filter((call) => call === SITES).length;
    const [first, second] = await Promise.all([cached(2), cached(2)]);
    expect([count(), first]).toEqual([1, second]);
    Object.assign(first, { data: 'spoilt' });
    expect(await cached(2)).toEqual(second);
    await cached(2);
    expect(count()).toBe(1);
    await cached(2);
    expect(count()).toBe(2);
    vi.setSystemTime(Date.now() + 61_000);
    await cached(2);
    expect(count()).toBe(3);
  });

  it('keeps no failure and shares nothing between users', async () => {
    const { gateway, session } = await startClient({ token: 'one' });
    gateway.userTokens.add('one').add('other');
    gateway.answers[SITES] = () => ({ code: 90000, msg: '' });
    await failureOf(cached(3));
    gateway.answers[SITES] = ({ query }) => ({ code: 0, data: query.goms_user });
    expect((await cached(3)).data).toBe('one');
    session.onRefreshSuccess('other');
    expect((await cached(3)).data).toBe('other');
  });
});
