import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { Root } from '@/components/overlay/Root';
import { TopView } from '@/components/overlay/TopView';
import { behindAlbum } from './behindAlbum';

it('lets people go on where what they have chosen never comes', async () => {
  render(<Root>{null}</Root>);
  const chosen = behindAlbum('读取图片中', () => new Promise(() => undefined));
  fireEvent.click(await screen.findByRole('button', { name: '取消' }));
  expect(await chosen).toBeUndefined();
  expect(TopView.elements).toEqual([]);
});
