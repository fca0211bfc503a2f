import { expect, it, vi } from 'vitest';
import type { MsgCaption } from '@/framework/api/records/notice';
import { NoticeMsgType } from '@/framework/config/enums/messages';
import { Navigator } from '@/framework/navigation/Navigator';
import { openMessages } from './openMessages';

it('takes nothing into a chat from the one that lies below', () => {
  const to = vi.spyOn(Navigator, 'to').mockReturnValue();
  const conversation = { conversationID: 'C2Cs:42002', userProfile: { userID: 's:42002' } };
  openMessages({ msg_type: NoticeMsgType.seller_consult, text: '锦棠', conversation } as MsgCaption);
  // As the navigator does with a screen that is open already.
  const merged = { toIMUserId: 's:42001', shopInfo: { sid: 42001 }, goodsInfo: { gid: 5 }, ...to.mock.lastCall?.[1] };
  expect(merged).toEqual({ conversation, toIMUserId: 's:42002', shopInfo: { shop_name: '锦棠' } });
});
