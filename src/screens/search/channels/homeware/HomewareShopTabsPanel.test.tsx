import { act, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { PageVisible } from '@/components/tabs/PageVisible';
import { HomewareShopTabsPanel } from './HomewareShopTabsPanel';

it('goes on to the next stall by itself, but only where people see it', async () => {
  vi.useFakeTimers();
  const stalls = ['台灯', '地毯', '花瓶'].map((title, gid) => ({
    shopId: gid,
    shopName: `${title}店`,
    goods: [{ gid, title, cover: '', price: 10 }],
  }));
  const draw = (isVisible: boolean) => (
    <PageVisible value={isVisible}>
      <HomewareShopTabsPanel data={stalls} />
    </PageVisible>
  );
  /** Each stall's goods are drawn once it has been shown. */
  const shownAfter = async (time: number) => {
    await act(() => vi.advanceTimersByTimeAsync(time));
    return screen.getAllByLabelText(/¥/).length;
  };
  const { rerender } = render(draw(true));
  expect([await shownAfter(4900), await shownAfter(1000)]).toEqual([1, 2]);
  rerender(draw(false));
  expect(await shownAfter(20_000)).toBe(2);
  rerender(draw(true));
  expect(await shownAfter(5900)).toBe(3);
});
