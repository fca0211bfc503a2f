import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import UserSettingScreen from './UserSettingScreen';

const sandbox = startSandbox();

it.each([
  ['shop', '店铺资料'],
  ['user', '联系方式'],
] as const)('whoever acts as %s finds %s, from wherever they come', (role, row) => {
  signInAs(sandbox, 'seller-many');
  Store.update(STATEKEYS.USER_SELECTED_ROLE, role);
  render(<UserSettingScreen />);
  expect(screen.getByText(row)).toBeTruthy();
});
