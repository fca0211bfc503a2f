import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { goodsOfSite } from '@/sandbox/world/goods/goods';
import { skuLines } from '@/sandbox/world/goods/skuLines';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { showSaleAttrSheet, type SkuChangeOptions, type SkuOption } from './showSaleAttrSheet';

const sandbox = startSandbox();

const line = (color: string, size: string, num: number, price2 = 20): SkuOption => ({
  color,
  size,
  num,
  price: 99,
  price2,
  img_url: '',
  supplyChain: [{ batchSizeFrom: 3, batchSizeTo: 9, supplyChainPrice: price2 - 2.5 }],
});
/** White comes in one size that the others don't have. */
const skus = [line('红', 'S', 50), line('红', 'M', 50), line('蓝', 'S', 4, 30), line('白', '均码', 0)];

const open = async (options: Partial<SkuChangeOptions> = {}) => {
  const onConfirm = vi.fn<SkuChangeOptions['onConfirm']>();
  render(<Root />);
  await act(() => showSaleAttrSheet({ skus, onConfirm, ...options }));
  return onConfirm;
};
const tap = (name: string) => fireEvent.click(screen.queryByLabelText(name) ?? screen.getByText(name));
const shown = (): string => document.body.textContent ?? '';

it('gives back one colour and size, and no more pieces than there are', async () => {
  const onConfirm = await open({ defaultColor: '红', defaultSize: 'S', num: 2 });
  expect(shown()).toContain('¥20.00');
  expect(shown()).toContain('最少3件起批');
  fireEvent.change(screen.getByLabelText('数量'), { target: { value: '8' } });
  expect(shown()).toContain('¥17.50');
  tap('蓝');
  expect(shown()).toContain('¥27.50');
  tap('确定');
  expect(onConfirm.mock.calls).toEqual([[{ color: '蓝', size: 'S', num: 4, sku: skus[2] }]]);
  await waitFor(() => expect(screen.queryByText('确定')).toBeNull());
});

it('shuts what the other choice doesn’t have, but leaves a way to every colour', async () => {
  const onConfirm = await open({ defaultColor: '红', defaultSize: 'M' });
  const isOpen = (name: string) =>
    screen.getByText(name).closest('[role=radio]')?.getAttribute('aria-disabled') !== 'true';
  expect(['红', '蓝', '白', 'S', 'M', '均码'].map(isOpen)).toEqual([true, false, true, true, true, false]);
  tap('白');
  tap('均码');
  expect(shown()).toContain('缺货');
  tap('确定');
  expect(onConfirm.mock.calls[0]?.[0]).toMatchObject({ color: '白', size: '均码', num: 1 });
});

it('says that a combination doesn’t exist, or that something is missing', async () => {
  const onConfirm = await open({ defaultColor: '红', defaultSize: '没有了' });
  tap('确定');
  expect(shown()).toContain('颜色或尺码不能为空');
  tap('M');
  tap('白');
  tap('确定');
  await waitFor(() => expect(shown()).toContain('修改商品属性失败，因为没有对应的款式'));
  expect(onConfirm).not.toHaveBeenCalled();
});

it('loads the colours and sizes where it gets none', async () => {
  const [goods] = goodsOfSite(sandbox.world, 42);
  if (!goods) throw new Error('No goods');
  await open({ skus: [], gid: goods.gid });
  expect(screen.getByText(skuLines(sandbox.world, goods)[0]?.color ?? '')).toBeTruthy();
});
