import { expect, it } from 'vitest';
import { phoneDigits } from './digits';

it.each([
  ['138 0013 5672', '13800135672'],
  ['+86 138-0013-5672', '13800135672'],
  ['00 86 13800135672', '13800135672'],
  ['138001356729', '13800135672'],
  ['1380086', '1380086'],
])('takes %j for the phone %s', (text, phone) => {
  expect(phoneDigits(text)).toBe(phone);
});
