import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import type { GoodsRow } from '@/framework/api/records/goods';
import { SupplyChainGoodsCard } from './SupplyChainGoodsCard';

startSandbox();

it.each([
  [42, true],
  [43, false],
])('has others of the kind for goods of the site %i: %j', async (zdid, isOffered) => {
  const goods = { gid: 7, gid_unique: '7_a', item_title: '卫衣', item_pic_url: 'a', zdid } as GoodsRow;
  render(<SupplyChainGoodsCard data={goods} />);
  fireEvent.click(screen.getByLabelText('更多操作'));
  await screen.findByText('上传');
  expect(screen.queryByText('同款') !== null).toBe(isOffered);
});
