import { fireEvent, render, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { apiMap } from '@/framework/api/apiMap';
import type { NewsShop } from '@/framework/api/records/post';
import { Navigator } from '@/framework/navigation/Navigator';
import NewsSearchResultScreen from './NewsSearchResultScreen';
import NewsSelectGoodScreen from './NewsSelectGoodScreen';
import NewsSelectShopScreen from './NewsSelectShopScreen';

const SID = 42005;

const sandbox = startSandbox();
const to = vi.fn();

beforeEach(() => {
  mockLayoutSize();
  signInAs(sandbox, 'seller-one');
  vi.spyOn(Navigator, 'to').mockImplementation(to);
  to.mockReset();
});

const shop = (sid: number, shop_name: string, quota: Partial<NewsShop>): NewsShop => ({
  sid,
  shop_name,
  province_name: '广东省',
  market_name: '十三行',
  floor_name: '3楼',
  remaining_count: 2,
  level_circle_count: 5,
  send_circle: 1,
  ...quota,
});

const press = (name: string) => fireEvent.click(screen.getByText(name));

it('lets only stalls be chosen that may post today, and says why the others may not', async () => {
  const items = [
    shop(1, '锦棠', {}),
    shop(2, '毛织', { remaining_count: 0 }),
    shop(3, '童装', { send_circle: 2 }),
    shop(4, '大衣', {}),
  ];
  sandbox.answer(apiMap.news.getCircleShopList, () => ({ items }));
  render(
    <Root>
      <NewsSelectShopScreen />
    </Root>,
  );
  await screen.findByText('锦棠');
  for (const name of ['毛织', '童装', '下一步']) press(name);
  expect(to).not.toHaveBeenCalled();

  for (const [badge, words] of [
    ['锦棠 剩余2次', '今天还可再发布2次分销圈（已发3次）'],
    ['毛织 次数已完', '今天发布分销圈的次数（共5次）已用完'],
    ['童装 功能未开启', '店铺功能暂无正常开启，可联系客服开启'],
  ] as const) {
    fireEvent.click(screen.getByLabelText(badge));
    await screen.findByText(words);
  }
  for (const name of ['锦棠', '大衣', '下一步']) press(name);
  expect(to).toHaveBeenCalledWith('ROUTES_NEWS_SELECT_GOOD', { sid: 4 });
});

const params = { sid: SID, keyword: '新款' };
const ticked = () => screen.getAllByRole('checkbox', { checked: true }).map((row) => row.getAttribute('aria-label'));

it('goes on with the goods that was found by a search, which the chooser ticks, too', async () => {
  const chooser = render(<NewsSelectGoodScreen route={{ key: 'a', name: '', params }} />);
  fireEvent.click((await screen.findAllByRole('checkbox'))[0] as HTMLElement);
  const search = render(<NewsSearchResultScreen route={{ key: 'b', name: '', params }} />);
  await waitFor(() => expect(screen.queryAllByRole('checkbox', { checked: true })).toEqual([]));
  const [found] = await within(search.container).findAllByRole('checkbox');
  fireEvent.click(found as HTMLElement);
  expect(new Set(ticked())).toEqual(new Set([found?.getAttribute('aria-label')]));
  search.unmount();
  fireEvent.click(within(chooser.container).getByText('下一步'));
  expect(to).toHaveBeenCalledWith('ROUTES_NEWS_EDIT_GOOD', {
    sid: SID,
    gid: expect.any(Number),
    gid_unique: expect.stringMatching(/./),
  });
});
