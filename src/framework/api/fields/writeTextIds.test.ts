import { expect, it } from 'vitest';
import { writeTextIds } from './writeTextIds';

it('writes as texts only the ids that a call wants so', () => {
  const params = { siteId: 42, gids: [1, 2], page: 1, items: [{ siteID: 42, detail: [{ goodsID: 7 }, {}] }] };
  expect(writeTextIds(params, ['siteId', 'gids', 'items.detail.goodsID', 'absent.gid'])).toEqual({
    siteId: '42',
    gids: ['1', '2'],
    page: 1,
    items: [{ siteID: 42, detail: [{ goodsID: '7' }, {}] }],
  });
  expect(params.gids).toEqual([1, 2]);
});
