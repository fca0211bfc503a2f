import { render, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { addMessage } from '@/sandbox/world/messages/chats';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { conversationListConvert, getConversationListWithShopInfo } from '@/utils/im/chatCaptions';
import { chatLogin } from '@/utils/im/chatLogin';
import { ChatPage } from './chat/ChatPage';
import NotificationScreen from './NotificationScreen';

const sandbox = startSandbox();
mockLayoutSize();

const ODD = { toString: 1 };

it.each<[string, unknown, unknown]>([
  ['a kind that every object inherits', '你好', { type: '__proto__' }],
  ['a kind that is no text', '你好', { type: ODD }],
  ['a text that is none', ODD, { type: 'text' }],
  ['a picture without an address', ODD, { type: 'image' }],
  ['a goods with odd fields', '/', { type: 'link', gid: '5', zdid: ODD, title: ODD, goodsImageUrl: ODD, price: ODD }],
  ['a goods without a number', '/', { type: 'link', gid: ODD }],
  ['no data', '你好', null],
  ['a list as data', '你好', [ODD]],
])('a stranger’s message with %s leaves all chats, and its own opens', async (_what, text, custom) => {
  signInAs(sandbox, 'buyer-full');
  const [own, peer] = [`u:${Store.get(STATEKEYS.USER_INFO)?.id}`, 'u:987654'];
  addMessage(sandbox.world, { from: peer, to: own, text: '有货吗', custom: { type: 'text' } });
  addMessage(sandbox.world, { from: peer, to: own, text, custom } as never);
  await chatLogin();
  const { unmount } = render(<NotificationScreen navigation={{} as never} />);
  expect(await screen.findAllByText('商家')).toHaveLength(5);
  expect(screen.getByText('会话消息')).toBeTruthy();
  unmount();
  render(<ChatPage route={{ key: '', name: '', params: { toIMUserId: peer } }} />);
  await waitFor(() => expect(screen.getByText('有货吗')).toBeTruthy());
});

it('a chat that can’t be read takes no other along', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  const odd = [{ userProfile: { userID: 7 } }, { userProfile: { userID: {} } }, { lastMessage: { lastTime: ODD } }];
  const list = [...odd, { conversationID: 'C2Cs:42001', userProfile: { userID: 's:42001' } }] as never[];
  const shown = conversationListConvert(await getConversationListWithShopInfo(list));
  expect(shown.at(-1)?.conversation?.conversationID).toBe('C2Cs:42001');
});
