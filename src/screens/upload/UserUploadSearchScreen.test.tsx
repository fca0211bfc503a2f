import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import UserUploadSearchScreen from './UserUploadSearchScreen';

startSandbox();

it('searches an item number again without moving it', async () => {
  const to = vi.spyOn(Navigator, 'to').mockReturnValue(undefined as never);
  Store.update(STATEKEYS.USER_UPLOADS_SEARCH_HISTORY, ['8801', '6602']);
  render(<UserUploadSearchScreen route={{ key: 'a', name: 'ROUTES_USER_UPLOAD_SEARCH', params: {} }} />);
  fireEvent.click(screen.getByRole('button', { name: '6602' }));
  await vi.waitFor(() => expect(to).toHaveBeenCalledOnce());
  expect(Store.get(STATEKEYS.USER_UPLOADS_SEARCH_HISTORY)).toEqual(['8801', '6602']);
});
