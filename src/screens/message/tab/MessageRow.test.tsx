import { render } from '@testing-library/react';
import { expect, it } from 'vitest';
import type { MsgCaption } from '@/framework/api/records/notice';
import { NoticeMsgType } from '@/framework/config/enums/messages';
import { MessageRow } from './MessageRow';

const { seller_consult, buyer_consult, customer_service, order, gudie, stockRelate } = NoticeMsgType;

it.each([
  [seller_consult, true, true],
  [buyer_consult, true, true],
  [customer_service, false, true],
  [order, false, true],
  [gudie, false, false],
  [stockRelate, false, false],
  ['appNewKindNotice', false, false],
])('an entry of the kind "%s" has a tag: %s, a count: %s', (msg_type, hasTag, hasCount) => {
  const caption = { msg_type, text: '锦棠', extra_text: '档口', unread_count: 37, icon: '' } as MsgCaption;
  const { container } = render(<MessageRow caption={caption} onPress={() => undefined} onDelete={() => undefined} />);
  const text = container.textContent ?? '';
  expect([text.includes('档口'), text.includes('37')]).toEqual([hasTag, hasCount]);
});
