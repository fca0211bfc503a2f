import { act, render, screen, waitFor } from '@testing-library/react';
import { createRef } from 'react';
import { expect, it } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { ItemDetailHeader, type ItemDetailHeaderHandle } from './ItemDetailHeader';

startSandbox();

const open = (storeKey: string) => {
  const header = createRef<ItemDetailHeaderHandle>();
  const { unmount } = render(<ItemDetailHeader myRef={header} storeKey={storeKey} />);
  const scrollTo = (y: number): void =>
    act(() => header.current?.onScrollAnimateEvent({ nativeEvent: { contentOffset: { x: 0, y } } } as never));
  return { scrollTo, close: unmount };
};

const statusBar = (): unknown => Store.get(STATEKEYS.ITEMS_TOP_STATUS_BAR);

it('darkens the status bar over the white bar, for the page on top only', () => {
  const lower = open('lower');
  lower.scrollTo(199);
  expect(statusBar()).toBe('light-content');
  lower.scrollTo(200);
  expect(statusBar()).toBe('dark-content');
  const upper = open('upper');
  expect(statusBar()).toBe('light-content');
  upper.close();
  expect(statusBar()).toBe('dark-content');
  lower.close();
  expect(statusBar()).toBe('light-content');
});

it('keeps its buttons in full sight wherever the page stops', async () => {
  const { scrollTo } = open('page');
  const opacityOf = (button: HTMLElement): string => button.parentElement?.style.opacity ?? '';
  for (const y of [150, 199, 200, 250]) {
    scrollTo(y);
    await waitFor(() => expect(opacityOf(screen.getByLabelText('返回'))).toBe('1'));
  }
});

it('counts the purchase cart as it fills', () => {
  open('page');
  screen.getByLabelText('进货车');
  act(() => Store.update(STATEKEYS.ORDER_LIST_LENGTH, 100));
  expect(screen.getByLabelText('进货车，100项').textContent).toContain('99+');
});
