import { render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { signatureOf } from '@/sandbox/world/messages/chatLogins';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { apiMap } from '@/framework/api/apiMap';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { chatLogin } from '@/utils/im/chatLogin';
import { initChatSDK } from '@/utils/im/initChatSDK';
import { clearUserData } from '@/utils/user/clearUserData';
import NotificationScreen from './NotificationScreen';

const sandbox = startSandbox();

it('shows the chats after all when it is loaded anew after a refused chat login', async () => {
  signInAs(sandbox, 'buyer-full');
  sandbox.answer(apiMap.tencent_cloud.getAccountSign, () => {
    throw new Error('超时');
  });
  await initChatSDK();
  expect((await chatLogin()).isOk).toBe(false);
  sandbox.answer(apiMap.tencent_cloud.getAccountSign, (_params, { user }) => ({
    sign: signatureOf(sandbox.world, `u:${user?.id}`),
  }));
  render(<NotificationScreen navigation={{} as never} />);
  const chats = (): number => (Store.get(STATEKEYS.MSG_CAPTION) ?? []).filter((one) => one.conversation).length;
  await vi.waitFor(() => expect(chats()).toBe(5));
});

it('shows a guest who has just closed the login what there is for everybody', async () => {
  render(<NotificationScreen navigation={{} as never} />);
  await screen.findByText('平台通知');
  clearUserData();
  expect(screen.queryByText(/网络/)).toBeNull();
  await screen.findByText('平台通知');
});
