import { fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { stateKey } from '@/framework/store/stateKey';
import { Draft } from '@/utils/drafts/Draft';
import { loginStat } from '@/utils/user/loginStat';
import { confirmLogOut } from './logOut';

const sandbox = startSandbox();

beforeEach(() => {
  signInAs(sandbox, 'buyer-full');
  vi.spyOn(Navigator, 'backToTab').mockResolvedValue();
  vi.spyOn(Navigator, 'checkTransition').mockResolvedValue();
});

it.each([
  ['the line has failed', { isDropped: true }, '网络状况不太好哦, 请稍后重试', true],
  ['the platform is out of order', { status: 502 }, '登出失败, 请重试 502', true],
  ['the platform refuses it', { code: 90000, msg: '请稍后再试' }, '请稍后再试', true],
  ['the login has run out', { code: 90401 }, '登出成功', false],
  ['only the status says so', { status: 401 }, '登出成功', false],
])('a sign-out says what has become of it where %s', async (_what, fault, words, isStillThere) => {
  addFault(sandbox.world, { on: 'logout', ...fault });
  new Draft('form', { text: '' }).write({ text: '三百件' });
  render(<Root />);
  confirmLogOut();
  fireEvent.click(await screen.findByText('确定'));
  await screen.findByText(words);
  expect(loginStat()).toBe(isStillThere);
  // What was written and not sent goes with its user.
  expect(JSON.stringify(Store.get(stateKey('temp'))).includes('三百件')).toBe(isStillThere);
});
