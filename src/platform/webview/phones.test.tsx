import { act, render } from '@testing-library/react';
import { useEffect } from 'react';
import { Linking } from 'react-native';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import type { WebPageProps, WebPageView } from './types';

/** Past the browser's version, which stands first here. */
const phones = './index.tsx';
const [OURS, OUR_NEXT, THEIRS, LINK] = [
  'https://ours.test/',
  'https://ours.test/b',
  'https://evil.test/',
  'https://pay.test/',
];

/** What the phone's own view tells the app. */
interface Native {
  source: { uri: string };
  onNavigationStateChange: (page: { url: string }) => void;
  onRenderProcessGone: () => void;
  onMessage: (event: { nativeEvent: { data: string; url: string } }) => void;
  onShouldStartLoadWithRequest: (request: { url: string; isTopFrame: boolean }) => boolean;
  onLoad: (event: { nativeEvent: { url: string } }) => void;
}

let WebPage: WebPageView;
let native: Native;
const onMount = vi.fn<() => void>();

beforeEach(async () => {
  vi.doMock('react-native-webview', () => ({
    WebView: (props: Native) => {
      native = props;
      useEffect(onMount, []);
      return null;
    },
  }));
  ({ WebPage } = (await import(phones)) as { WebPage: WebPageView });
});

afterAll(() => {
  vi.doUnmock('react-native-webview');
});

const requestLoad = (url: string): boolean => native.onShouldStartLoadWithRequest({ url, isTopFrame: true });
const show = (url: string): void => native.onLoad({ nativeEvent: { url } });

it('a stranger’s page speaks and opens links in its own name only', () => {
  const onMessage = vi.fn<NonNullable<WebPageProps['onMessage']>>();
  const takesOver = vi.fn<NonNullable<WebPageProps['intercept']>>(() => false);
  render(<WebPage url={OURS} title="" onMessage={onMessage} intercept={takesOver} />);
  for (const page of [OURS, THEIRS]) {
    requestLoad(page);
    show(page);
  }
  native.onMessage({ nativeEvent: { data: 'pay', url: THEIRS } });
  expect(onMessage.mock.lastCall).toEqual(['pay', THEIRS]);
  // Two links in a row: ours is only on its way when the second is asked for.
  requestLoad(OUR_NEXT);
  requestLoad(LINK);
  expect(takesOver.mock.lastCall).toEqual([LINK, [THEIRS, OUR_NEXT]]);
});

it('opens another app without asking whether it is there, stays on its page, and tells where it is missing', async () => {
  const openURL = vi.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No Activity found'));
  const onMissingApp = vi.fn();
  const takesOver = vi.fn<NonNullable<WebPageProps['intercept']>>(() => false);
  render(<WebPage url={OURS} title="" intercept={takesOver} onMissingApp={onMissingApp} />);
  expect(requestLoad('mqqwpa://im/chat?uin=1')).toBe(false);
  expect(openURL.mock.calls).toEqual([['mqqwpa://im/chat?uin=1']]);
  expect(takesOver).not.toHaveBeenCalled();
  await vi.waitFor(() => expect(onMissingApp).toHaveBeenCalledOnce());
});

it('shows a page again whose process Android has ended, and not as a link that may open a screen', () => {
  const takesOver = vi.fn<NonNullable<WebPageProps['intercept']>>(() => false);
  render(<WebPage url="http://ours.test/" title="" intercept={takesOver} />);
  expect(native.source.uri).toBe(OURS);
  requestLoad(OUR_NEXT);
  onMount.mockClear();
  takesOver.mockClear();
  act(() => native.onRenderProcessGone());
  native.onNavigationStateChange({ url: OURS });
  expect([onMount.mock.calls.length, takesOver.mock.calls.length]).toEqual([1, 0]);
});
