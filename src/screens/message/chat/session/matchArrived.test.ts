import { expect, it } from 'vitest';
import type { UnsentMessage } from '@/framework/api/records/chat';
import type { ChatMessage } from '@/utils/im/ChatMessage';
import { matchArrived } from './matchArrived';

const unsent = (id: string) => ({ id, content: '在吗', custom: { type: 'text' }, after: 0 }) as UnsentMessage;
const arrived = (id: string) => ({ id, type: 'text', content: '在吗', timestamp: 5 }) as ChatMessage;

it('takes one arrival for one of two equal messages only', () => {
  const both = [unsent('a'), unsent('b')];
  expect([...matchArrived(both, [arrived('1')])]).toEqual([['1', 'a']]);
  expect(matchArrived(both, [arrived('1'), arrived('2')]).size).toBe(2);
});
