/*
 * Calls the static send helper and checks its result, its toast and whether it navigates: on
 * success, without a number, and when the request fails. Root is rendered first because the toasts
 * are looked up in its output.
 */
import { act, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Navigator } from '@/framework/navigation/Navigator';
import { Root } from '../overlay/Root';
import { VerifyCode } from './VerifyCode';

const sandbox = startSandbox();
const route = 'ROUTES_ACCOUNT_PHONE_BINDUP_VERIFY';
const send = (phone?: string) => act(() => VerifyCode.onVerifyCodeSend({ phone, route }));

beforeEach(() => void render(<Root />));

it('sends a code and opens the screen that takes it', async () => {
  const open = vi.spyOn(Navigator, 'to').mockImplementation(() => undefined);
  expect(await send('13800135672')).toBe(true);
  expect(open.mock.calls).toEqual([[route, { phone: '13800135672' }]]);
  expect(screen.getByText('验证码已发送，请注意查收')).toBeTruthy();
  open.mockRestore();
});

// Without an argument the helper falls back to the stored user's tel, so this expects a store that
// has none; it then returns before its loading toast.
it('sends no request without a phone number', async () => {
  expect(await send()).toBe(false);
  expect(screen.queryByRole('alert')).toBeNull();
});

it('shows why no code was sent, and stays', async () => {
  const open = vi.spyOn(Navigator, 'to').mockImplementation(() => undefined);
  addFault(sandbox.world, { code: 1001, msg: '发送太频繁' });
  expect(await send('13800135672')).toBe(false);
  // The toast has two spaces before the code; getByText collapses them to one.
  expect(screen.getByText('发送太频繁 1001')).toBeTruthy();
  expect(open).not.toHaveBeenCalled();
  open.mockRestore();
});
