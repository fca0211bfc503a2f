import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Component } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { advancedLoad } from './advancedLoad';
import { DisplayMode } from './DisplayMode';

interface Props {
  nav: string;
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
});
afterEach(() => {
  vi.restoreAllMocks();
});

const wrap = (options: Parameters<typeof advancedLoad<Props>>[0]) => {
  @advancedLoad(options)
  class Help extends Component<Props> {
    static navigationOptions = { gestureEnabled: false };

    override render() {
      return `帮助 ${this.props.nav}`;
    }
  }
  return Help;
};

const failure = (code?: number) => Promise.reject(Object.assign(new Error('失败'), { code }));

it('draws the view with its own properties once the loader is done', async () => {
  const advancedLoader = vi.fn(async (_props: Props) => undefined);
  const Help = wrap({ advancedLoader, loadingInfo: '正在加载' });
  render(<Help nav="share" />);
  expect(screen.getByLabelText('正在加载')).toBeTruthy();
  expect(await screen.findByText('帮助 share')).toBeTruthy();
  expect(advancedLoader.mock.calls).toEqual([[{ nav: 'share' }]]);
  expect(Help.navigationOptions).toEqual({ gestureEnabled: false });
});

it('tries again once, however often the button is pressed', async () => {
  const advancedLoader = vi.fn(async () => undefined).mockImplementationOnce(() => failure(-777));
  const Help = wrap({ advancedLoader });
  render(<Help nav="share" />);
  const button = await screen.findByText('刷新试试');
  expect(screen.getByText('请求超时···')).toBeTruthy();
  fireEvent.click(button);
  fireEvent.click(button);
  expect(await screen.findByText('帮助 share')).toBeTruthy();
  expect(advancedLoader).toHaveBeenCalledTimes(2);
});

it.each([
  // mode, back button while loading, header and kind of a failure without a code
  [DisplayMode.CompatibleMode, false, false, false],
  [DisplayMode.FullScreen, true, true, true],
  [DisplayMode.FullScreenWithoutBack, false, true, true],
  [DisplayMode.Area, false, false, true],
])('frames mode %d', async (displayMode, hasBackButton, hasHeader, isServerKind) => {
  const Help = wrap({ advancedLoader: () => failure(), displayMode });
  render(<Help nav="share" />);
  expect(screen.queryAllByLabelText('返回')).toHaveLength(hasBackButton ? 1 : 0);
  await screen.findByText('刷新试试');
  expect(screen.queryAllByText('出错啦！')).toHaveLength(hasHeader ? 1 : 0);
  expect(screen.queryAllByText('服务器出错了')).toHaveLength(isServerKind ? 1 : 0);
});

it('leaves a view alone that has gone before the loader is done', async () => {
  const errors = vi.spyOn(console, 'error');
  let finish: () => void = () => undefined;
  const advancedLoader = vi.fn(() => new Promise<void>((resolve) => (finish = resolve)));
  const Help = wrap({ advancedLoader });
  const { unmount } = render(<Help nav="share" />);
  await waitFor(() => expect(advancedLoader).toHaveBeenCalled());
  unmount();
  finish();
  await Promise.resolve();
  expect(errors).not.toHaveBeenCalled();
});
