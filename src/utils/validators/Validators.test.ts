import { expect, it } from 'vitest';
import * as Validators from './Validators';

type Case = [validate: (text: string) => boolean, accepted: string[], refused: string[]];

const cases: Case[] = [
  [Validators.isPhoneNumber, ['13800135672'], ['23800135672', '1380013567', '138001356721', '138 0013 567', '']],
  [Validators.phoneInputAllowed, ['', '13800135672'], ['138001356721']],
  [Validators.isPasswordValid, ['abc123', 'A1234567890123'], ['abc12', 'a12345678901234', 'abc 123', 'abc_123']],
  [Validators.hasEmptyChar, ['a b'], ['a\tb', '']],
  [Validators.isAvailabelLength, ['123456'], ['12345', '']],
  [
    Validators.isValidIdCard,
    ['1'.repeat(15), '1'.repeat(18), `${'1'.repeat(17)}x`],
    [`${'1'.repeat(17)}Y`, '1'.repeat(16)],
  ],
  [Validators.isVerifyCodeValid, ['12 45a'], ['12345', '1234567']],
  [Validators.isChineseAndEnglish, ['林晓雯', '阿依古丽·Amy'], ['林3', '林 晓', '']],
  [Validators.isNickNameValid, ['阿依·古丽_8', '䶮㐂𠮷'], ['a b', 'a-b', 'a\\b', '']],
  [Validators.isNumberOnly, ['', '007'], ['12a', '1.2']],
  [Validators.isUrlValid, ['看 https://a.bc/d?e=1 吧', 'http://a.bc'], ['http://a.b', 'ftp://a.bc', 'www.a.bc']],
  [
    Validators.isTaobaoUrlValid,
    ['https://shop123.taobao.com/', '://shop123.taobao.com', 'shop123.taobao.com'],
    ['https://shop123.taobao.com/a', 'https://a.b.taobao.com', 'https://taobao.com', 'https://ataobaoxcom'],
  ],
  [
    Validators.isEmailValid,
    ['lin.xw@mail.example.cn', '"a b"@example.com', 'a@[10.0.0.1]'],
    ['lin.@example.com', 'a b@example.com', 'a@example', 'a@example.c', 'a@@example.com', ''],
  ],
  [Validators.isInValidText, ['a<b>c', '</p>', '<>'], ['a < b', '<1>', '']],
  [Validators.isValidPrice, ['12', '12.5', '12.50', '12.'], ['12.505', '.5', '-1', '']],
  [
    Validators.isValidVideo,
    ['https://a.cn/b.MP4', 'HTTP://a.cn/b.mov'],
    ['https://a.cn/b.mp4?c', 'a.cn/b.mp4', 'https://a.cn/mp4'],
  ],
  [
    Validators.isAlipayWithdrawName,
    [' 林晓雯', 'a'.repeat(50)],
    ['a'.repeat(51), '5%', "O'Neil", 'a\u0007b', '   ', 'a/b'],
  ],
];

it.each(cases)('%o', (validate, accepted, refused) => {
  expect(accepted.filter((text) => !validate(text))).toEqual([]);
  expect(refused.filter((text) => validate(text))).toEqual([]);
});

it('takes a missing number for an empty one', () => expect(Validators.isNumberOnly(undefined)).toBe(true));
