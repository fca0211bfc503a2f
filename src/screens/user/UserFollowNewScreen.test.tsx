import { fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { apiMap } from '@/framework/api/apiMap';
import { FollowedNewGoods } from './follows/news/FollowedNewGoods';
import UserFollowNewScreen from './UserFollowNewScreen';

const sandbox = startSandbox();
mockLayoutSize();
beforeEach(() => void signInAs(sandbox, 'buyer-full'));

it('shows the new goods of a day, and of no other', async () => {
  const news = new FollowedNewGoods({});
  await news.refresh();
  const [day = ''] = news.view.rows.at(-1)?.item_created.split(' ') ?? [];
  await news.choose({ day });
  expect(news.view.rows.length).toBeGreaterThan(0);
  expect(new Set(news.view.rows.map(({ item_created }) => item_created.split(' ')[0]))).toEqual(new Set([day]));
});

it('shows a new goods without its time', async () => {
  const goods = { gid: 7, item_title: '卫衣', item_created: null, shop_name: null } as never;
  sandbox.answer(apiMap.item.getEsItemList, () => ({ items: [goods], page: 1, pageSize: 15, pageCount: 1, total: 1 }));
  render(<UserFollowNewScreen />);
  await screen.findByText('卫衣');
  expect(screen.queryByText(/null/)).toBeNull();
});

it('searches once typing has paused', async () => {
  render(<UserFollowNewScreen />);
  await screen.findAllByRole('heading', { name: /^\d{4}-/ });
  const asked: (string | undefined)[] = [];
  sandbox.answer(apiMap.item.getEsItemList, ({ keyword }) => {
    asked.push(keyword);
    return { items: [], page: 1, pageSize: 15, pageCount: 0, total: 0 };
  });
  const field = screen.getByPlaceholderText('搜索商品货号、标题或档口名');
  for (const value of ['没', '没有', '没有这个 ']) fireEvent.change(field, { target: { value } });
  await screen.findByText('暂无商品');
  // The list also asks for a further page of what it had before.
  expect(asked.filter(Boolean)).toEqual(['没有这个']);
});
