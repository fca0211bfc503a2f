import { expect, it } from 'vitest';
import { fromRecord, fromService } from '@/utils/im/ChatMessage';
import { mergeMessages } from './mergeMessages';

const [from, to, time, text] = ['s:1', 'u:2', 100, '有货'];

it('shows a message once, whichever way was quicker and however often it comes', () => {
  const kept = fromRecord({
    id: 7,
    fromAccount: from,
    toAccount: to,
    sendTime: time,
    payload: [{ MsgContent: { Text: text } }],
    cloudCustomData: { type: 'text' },
  });
  const stored = kept ? [kept] : [];
  const pushed = [
    fromService({
      ID: 'm-7',
      conversationID: 'C2Cs:1',
      from,
      to,
      time,
      payload: { text },
      cloudCustomData: '{"type":"text"}',
    }),
  ].flatMap((one) => one ?? []);
  expect([stored.length, pushed.length]).toEqual([1, 1]);
  for (const order of [
    [stored, pushed, pushed],
    [pushed, stored, pushed],
  ])
    expect(order.reduce(mergeMessages, [])).toHaveLength(1);
});
