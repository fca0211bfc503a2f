import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, it } from 'vitest';
import { ShareTextEditor } from './ShareTextEditor';

const goods = { goods_mobile_url: 'https://m.test/7' };
const LINK = '详情: https://m.test/7';

const Editor = ({ first }: { first: string }) => {
  const [text, setText] = useState(first);
  return <ShareTextEditor goods={goods} text={text} onChange={setText} />;
};

it.each([
  [`大衣; ${LINK}`, true, '大衣; '],
  ['喜欢的联系我', false, `喜欢的联系我 ${LINK}`],
  ['', false, LINK],
  ['喜欢的联系我 https://m.test/7', true, '喜欢的联系我 '],
])('附带链接 tells whether "%s" has the link (%s), and a press makes it "%s"', (text, hasLink, pressed) => {
  render(<Editor first={text} />);
  const toggle = screen.getByRole('switch');
  expect(toggle.getAttribute('aria-checked')).toBe(String(hasLink));
  fireEvent.click(toggle);
  expect(screen.getByRole<HTMLTextAreaElement>('textbox').value).toBe(pressed);
});
