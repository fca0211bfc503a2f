import { expect, it } from 'vitest';
import { fitTyped } from './fitTyped';

it.each([
  ['一二三', '一二三四', 3, '一二三', false],
  ['一二三', '一四五二三', 4, '一四二三', false],
  ['一二h', '一二黄色', 3, '一二黄', false],
  ['一二', '一二𠮷', 3, '一二', false],
  ['😀', '😁😀', 3, '😀', false],
  ['一二三', '一二三hu', 3, '一二三', true],
  ['一', '一huang\u2006se', 3, '一hu', true],
  ['一二hu', '一二黄se', 4, '一二黄s', true],
  ['', '一二三四XL', 3, '一二三', false],
])('makes of %j and %j, with %i at most, %j', (before, typed, most, text, isComposing) => {
  expect(fitTyped(before, typed, most)).toEqual({ text, isComposing });
});
