import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import * as photos from '@/platform/photos';
import * as qrcode from '@/platform/qrcode';
import * as links from '@/utils/links/handler';
import QrcodeScanScreen from './QrcodeScanScreen';

it('opens no code that the camera sees before or while people choose a picture', async () => {
  const open = vi.spyOn(links, 'handler').mockReturnValue(true);
  const camera = vi.spyOn(qrcode, 'QrCamera').mockReturnValue(null);
  let close = (): void => undefined;
  vi.spyOn(photos, 'pickPicture').mockReturnValue(new Promise((resolve) => (close = () => resolve(undefined))));
  const see = () => act(() => camera.mock.lastCall?.[0].onCode('https://example.com/goods'));
  const wait = () => act(() => vi.advanceTimersByTimeAsync(2000));

  render(<QrcodeScanScreen />);
  see();
  fireEvent.click(screen.getByText('相册'));
  see();
  await wait();
  expect(open).not.toHaveBeenCalled();
  await act(async () => close());
  see();
  await wait();
  expect(open).toHaveBeenCalledOnce();
});
