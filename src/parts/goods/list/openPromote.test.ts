import { afterEach, expect, it, vi } from 'vitest';
import type { PromoteItem } from '@/framework/api/records/advert';
import { Navigator } from '@/framework/navigation/Navigator';
import { openPromote } from './openPromote';

afterEach(() => void vi.restoreAllMocks());

it.each<[Partial<PromoteItem>, ...unknown[]]>([
  [{ target_type: 10, link: '/a' }, 'ROUTES_VOSK_WEBVIEW', { url: '/a' }],
  [{ target_type: 70, link: '' }],
  [{ target_type: 20, goods_id: 5, spm: 's' }, 'ROUTES_ITEM_DETAIL', { id: 5, spm: 's' }],
  [{ target_type: 20, gid: 6, goods_id: 5 }, 'ROUTES_ITEM_DETAIL', { id: 6, spm: undefined }],
  [{ target_type: 30 }],
  [{ target_type: 40, link: '/a', gid: 6, shop_id: 7 }],
])('%j opens %s', (promote, ...move) => {
  const to = vi.spyOn(Navigator, 'to').mockReturnValue();
  openPromote(promote as PromoteItem);
  expect(to.mock.calls).toEqual(move.length > 0 ? [move] : []);
});
