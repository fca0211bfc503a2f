import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Text } from 'react-native';
import { Alert } from '@/components/overlay/Alert';
import { openSheet } from '@/components/overlay/openSheet';
import { Root } from '@/components/overlay/Root';
import { Toast } from '@/components/overlay/Toast';
import { settings } from '@/framework/config/settings';
import { Navigator } from '@/framework/navigation/Navigator';
import { Request } from '@/framework/session/Request';
import { Session } from '@/framework/session/Session';
import { onAdPress } from '../advert/onAdPress';
import { pageCtrl } from '../home/pageCtrl';
import { getRouteParams } from './getRouteParams';
import { getUrlVars } from './getUrlVars';
import { handler, handleWebviewUrl, openInsteadOfBrowser } from './handler';
import { parser } from './parser';
import { initUrlListener, keepNewestLink, removeUrlListener } from './urlListener';

const Stack = createStackNavigator();
const Empty = () => null;
const browser = 'ROUTES_COMMON_WEBVIEW';
const names = [
  'ROUTES_MAIN',
  browser,
  'ROUTES_SEARCH_RESULT',
  'ROUTES_SEARCH_STU_RESULT',
  'ROUTES_SEARCH_KIDSWEAR',
  'ROUTES_SEARCH_FREE_SHIPPING',
  'ROUTES_SEARCH_HOMEWARE',
  'ROUTES_USER_LOGIN',
  'ROUTES_FACTORY_DETAIL',
  'ROUTES_FACTORY_LIST',
  'ROUTES_SHOP_FLAGSHIP',
  'ROUTES_SHOP_RANK_LIST',
  'ROUTES_SHOP_DETAIL',
  'ROUTES_ITEM_DETAIL',
  'ROUTES_VOSK_WEBVIEW',
];

type Stacked = { name: string; params?: object }[];

const stack = (): Stacked =>
  (Navigator.getNavigationState().routes ?? []).map(({ name, params }) => {
    const { key: _key, ...given } = (params ?? {}) as { key?: string };
    return { name, params: given };
  });

/** Lets the moves of a link come to their ends, one after the other. */
const settle = async (): Promise<void> => {
  for (let step = 0; step < 3; step += 1) {
    await act(async () => {
      await Promise.resolve();
      Navigator.onTransitionEnd();
    });
  }
};

const given = { ...settings };

beforeEach(async () => {
  // Somebody may still be signed in from another file.
  Request.iSession = undefined;
  settings.platformDomains = ['tavo.test', 'tavo-other.test'];
  settings.mobileHost = 'https://m.tavo.test';
  settings.downloadHost = 'https://app.tavo.test';
  Navigator.setMultiRouteWhiteList(['ROUTES_ITEM_DETAIL', 'ROUTES_SHOP_DETAIL', 'ROUTES_VOSK_WEBVIEW']);
  render(
    <Root>
      <NavigationContainer ref={Navigator.stackNavigation}>
        <Stack.Navigator screenOptions={{ animation: 'none', headerShown: false }}>
          {names.map((name) => (
            <Stack.Screen key={name} name={name} component={Empty} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </Root>,
  );
  initUrlListener();
  act(() => Navigator.to(browser, { url: 'https://page.test' }));
  await settle();
});

afterEach(() => {
  removeUrlListener();
  Navigator.onTransitionEnd();
  Object.assign(settings, given);
  vi.restoreAllMocks();
});

/** The four ways that links come by. */
const directions: Record<string, (url: string) => void> = {
  'a tapped link': (url) => void window.dispatchEvent(new CustomEvent('link', { detail: url })),
  'a scanned code': handler,
  'an advert': (link) => onAdPress({ target_type: 10, link }),
  'a web page': (url) => handleWebviewUrl(url),
};

const site = 'https://m.tavo.test';

describe.each(Object.entries(directions))('%s', (direction, follow) => {
  it.each([
    [
      '/search-entry/search-result?keyword=%E8%BF%9E%E8%A1%A3%E8%A3%99&sort=1',
      'ROUTES_SEARCH_RESULT',
      { type: 'goods', keyword: '连衣裙', sort: '1' },
    ],
    ['/x?to=%2fsearch-entry%2fsearch-result', 'ROUTES_SEARCH_RESULT', { type: 'goods', keyword: '', sort: '' }],
    ['/search/stu?img_url=a.jpg&gid=7', 'ROUTES_SEARCH_STU_RESULT', { type: 'all', img_url: 'a.jpg', gid: 7 }],
    ['/kiswear', 'ROUTES_SEARCH_KIDSWEAR', {}],
    ['/freeshippingspecial', 'ROUTES_SEARCH_FREE_SHIPPING', {}],
    ['/homewear', 'ROUTES_SEARCH_HOMEWARE', {}],
    ['/any#signup', 'ROUTES_USER_LOGIN', { title: '请先登录' }],
    ['/gongchang/detail?id=12', 'ROUTES_FACTORY_DETAIL', { id: '12' }],
    ['/gongchang/12', 'ROUTES_FACTORY_DETAIL', { id: '12' }],
    ['/gongchang/', 'ROUTES_FACTORY_LIST', {}],
    ['/gongchang/list?page=2', 'ROUTES_FACTORY_LIST', {}],
    ['/flagshop?from=wx', 'ROUTES_SHOP_FLAGSHIP', {}],
    ['/ranklist?cate_type=3', 'ROUTES_SHOP_RANK_LIST', { rankID: '3' }],
    ['/ranklist', 'ROUTES_SHOP_RANK_LIST', { rankID: '' }],
    ['/page?shop_id=5&gid=7', 'ROUTES_SHOP_DETAIL', { id: 5 }],
    ['/shop/123.htm', 'ROUTES_SHOP_DETAIL', { id: 123 }],
    ['/shop/123?from=share', 'ROUTES_SHOP_DETAIL', { id: 123 }],
    ['/card/123/', 'ROUTES_SHOP_DETAIL', { id: 123 }],
    ['/details.html?spm=1&gid=7#top', 'ROUTES_ITEM_DETAIL', { id: '7' }],
    ['/gid_unique/u7/x', 'ROUTES_ITEM_DETAIL', { id: 'u7' }],
    ['/item/123', 'ROUTES_ITEM_DETAIL', { id: '123' }],
  ])('leads from %s to its screen', async (path, name, params) => {
    follow(site + path);
    await settle();
    expect(stack().at(-1)).toEqual({ name, params });
  });

  it('opens no login for whoever is signed in', async () => {
    Request.iSession = Object.assign(new Session(), { jwt: 'token' });
    follow(`${site}/any#signup`);
    await settle();
    Request.iSession = undefined;
    expect(stack().at(-1)?.name).not.toBe('ROUTES_USER_LOGIN');
  });

  it('shows the new goods of the Home tab', async () => {
    const showTab = vi.fn();
    const stop = pageCtrl.on('tab', showTab);
    follow(`${site}/discover`);
    await settle();
    stop();
    expect([stack().length, showTab.mock.calls]).toEqual([1, [['new_good']]]);
  });

  it.each([
    // oxlint-disable-next-line no-script-url -- the very thing that must do nothing
    'javascript:alert(1)//m.tavo.test/item/1',
    'data:text/html,<script>//m.tavo.test/item/1</script>',
    'file:///m.tavo.test/item/1',
    'intent://m.tavo.test/item/1#Intent;end',
    'https://m.tavo.test@evil.test/item/1',
    'https://m.tavo.test:x@evil.test/item/1',
    'https://evil.test\\@m.tavo.test/item/1',
    'https://m.tavo.test\t.evil.test/item/1',
    'WIFI:T:WPA;S:shop5;P:secret;;',
    'https://',
    '%E0%A4%A',
    '',
  ])('does nothing at %j', async (url) => {
    const before = stack();
    follow(url);
    await settle();
    expect(stack()).toEqual(before);
  });

  it.each([
    'https://evil.test/shop/5',
    'https://evil.test/?x=.tavo.test/item/1',
    'https://m.tavo.test.evil.test/item/1',
    'https://eviltavo.test/item/1',
    'https://evilm.tavo.test.evil/item/1',
  ])('opens no screen for %s', async (url) => {
    const before = stack();
    follow(url);
    await settle();
    // The platform's own adverts may lead to other firms' pages; those are shown as a page and no more.
    const page = { name: 'ROUTES_VOSK_WEBVIEW', params: { url } };
    expect(stack()).toEqual(direction === 'an advert' ? [...before, page] : before);
  });

  it.each([
    ['', '宝贝缺少主图'],
    ['?img_url=a.jpg', '未识别宝贝ID'],
  ])('says what a link to the same style lacks: %s', async (query, words) => {
    const toast = vi.spyOn(Toast, 'info').mockReturnValue();
    const before = stack();
    follow(`${site}/search/stu${query}`);
    await settle();
    expect([toast.mock.calls, stack()]).toEqual([[[words, 1]], before]);
  });
});

describe('the browser', () => {
  it('stays under goods and gives way to a search', async () => {
    handleWebviewUrl(`${site}/item/1`, true);
    await settle();
    expect(stack().map(({ name }) => name)).toEqual(['ROUTES_MAIN', browser, 'ROUTES_ITEM_DETAIL']);
    expect(stack().at(-1)?.params).toEqual({ id: '1', channel: 1 });
    act(() => Navigator.back());
    await settle();
    handleWebviewUrl(`${site}/qijian`);
    await settle();
    expect(stack().map(({ name }) => name)).toEqual(['ROUTES_MAIN', 'ROUTES_SHOP_FLAGSHIP']);
  });

  it('begins the stack anew when goods lead to goods by way of a page', async () => {
    act(() => Navigator.to('ROUTES_ITEM_DETAIL', { id: '1' }));
    await settle();
    act(() => Navigator.to('ROUTES_VOSK_WEBVIEW', { url: site }));
    await settle();
    handleWebviewUrl(`${site}/details.html?gid=2`);
    await settle();
    expect(stack().map(({ name }) => name)).toEqual(['ROUTES_MAIN', 'ROUTES_ITEM_DETAIL']);
  });

  it('gives its place to a screen that it was opened with, and keeps plain pages', async () => {
    expect([openInsteadOfBrowser(`${site}/faq`), openInsteadOfBrowser(`${site}/search/stu`)]).toEqual([false, false]);
    expect([handleWebviewUrl(`${site}/faq`), handleWebviewUrl('tavovosk://item/5')]).toEqual([false, false]);
    openInsteadOfBrowser(`${site}/shop/5`);
    await settle();
    expect(stack().map(({ name }) => name)).toEqual(['ROUTES_MAIN', 'ROUTES_SHOP_DETAIL']);
  });
});

it.each([
  ['https://www.tavo-other.test/faq?id=1', 'https://www.tavo-other.test/faq?id=1'],
  ['m.tavo.test/faq', 'https://m.tavo.test/faq'],
])('opens a plain page of the platform in the browser: %s', async (code, url) => {
  expect(handler(code)).toBe(true);
  await settle();
  expect(stack().at(-1)).toEqual({ name: 'ROUTES_VOSK_WEBVIEW', params: { url } });
});

it('an advert on a channel leaves the channel open', async () => {
  act(() => Navigator.to('ROUTES_SEARCH_KIDSWEAR'));
  await settle();
  const before = stack();
  directions['an advert']?.(`${site}/ranklist`);
  await settle();
  expect(stack()).toEqual([...before, { name: 'ROUTES_SHOP_RANK_LIST', params: { rankID: '' } }]);
});

it('opens nothing for links that are for outside, and says why', async () => {
  const toast = vi.spyOn(Toast, 'info').mockReturnValue();
  const before = stack();
  expect([handler('https://app.tavo.test/get'), handler('http://m.tavo.test/wx/a')]).toEqual([true, true]);
  await settle();
  expect(toast.mock.calls).toEqual([
    ['您已安装Tavo货源', 1],
    ['请在微信中打开', 1],
  ]);
  expect(stack()).toEqual(before);
});

it('a link from another app closes what lies over the screens, but not what must be answered', async () => {
  const answer = openSheet({ modalKey: 'sheet' }, () => <Text>分享至</Text>);
  Alert.alert({ modalKey: 'update', message: '请更新', confirmText: '立即更新', onConfirm: () => undefined });
  await settle();
  directions['a tapped link']?.('https://evil.test/item/5');
  await settle();
  expect(screen.getByText('分享至')).toBeTruthy();
  directions['a tapped link']?.(`${site}/item/5`);
  await answer;
  await settle();
  expect([stack().at(-1)?.name, Boolean(screen.queryByText('请更新'))]).toEqual(['ROUTES_ITEM_DETAIL', true]);
});

it('of the links that come while an advert covers the start, the newest opens after it', async () => {
  keepNewestLink();
  for (const id of [5, 6]) directions['a tapped link']?.(`${site}/item/${id}`);
  await settle();
  expect(stack().at(-1)?.name).toBe(browser);
  initUrlListener();
  await settle();
  expect(stack().at(-1)).toMatchObject({ name: 'ROUTES_ITEM_DETAIL', params: { id: '6' } });
});

it('the second stall whose code is scanned opens over the first one', async () => {
  for (const sid of [5, 6]) {
    act(() => Navigator.to(browser, { url: String(sid) }));
    await settle();
    handler(`${site}/shop/${sid}`);
    await settle();
  }
  const stalls = stack().filter(({ name }) => name === 'ROUTES_SHOP_DETAIL');
  expect(stalls.map(({ params }) => params)).toEqual([{ id: 5 }, { id: 6 }]);
});

it("follows the app's own scheme", () => {
  expect(parser('tavovosk://item/5')).toMatchObject({ type: 'ITEMNEW' });
  expect(parser('tavovosk://home')).toBeUndefined();
});

it('reads queries as far as they can be read', () => {
  expect(getUrlVars('https://a/b?x=%E6%A3%89&y&z=1=2&x=麻')).toEqual({ x: '麻', y: '', z: '1' });
  expect(getUrlVars('https://a/b?x=1&y=%E0%A4%A&z=1')).toEqual({ x: '1' });
  expect(getUrlVars('https://a/b')).toEqual({});
  expect([getRouteParams('https://a/shop/5', /(shop)(\/)/), getRouteParams('https://a', /shop/)]).toEqual(['5', false]);
});
