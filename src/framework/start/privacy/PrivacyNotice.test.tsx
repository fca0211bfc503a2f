import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { showPrivacyNotice } from './PrivacyNotice';

startSandbox();

it('stands there again for whoever comes back after leaving the app', async () => {
  vi.spyOn(location, 'replace').mockReturnValue();
  render(<Root />);
  void showPrivacyNotice();
  fireEvent.click(await screen.findByText('拒绝'));
  fireEvent.click(await screen.findByText('退出'));
  expect(location.replace).toHaveBeenCalled();
  expect(await screen.findByText('同意')).toBeTruthy();
});
