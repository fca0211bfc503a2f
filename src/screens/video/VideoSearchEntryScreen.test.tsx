import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import VideoSearchEntryScreen from './VideoSearchEntryScreen';

startSandbox();

it('searches a word again without moving it', async () => {
  const to = vi.spyOn(Navigator, 'to').mockReturnValue(undefined as never);
  Store.update(STATEKEYS.VIDEO_SEARCH_HISTORY, ['连衣裙', '卫衣']);
  render(<VideoSearchEntryScreen />);
  fireEvent.click(screen.getByRole('button', { name: '卫衣' }));
  await vi.waitFor(() => expect(to).toHaveBeenCalledWith('ROUTES_VIDEO_SEARCH_RESULT', { keyword: '卫衣' }));
  expect(Store.get(STATEKEYS.VIDEO_SEARCH_HISTORY)).toEqual(['连衣裙', '卫衣']);
});
