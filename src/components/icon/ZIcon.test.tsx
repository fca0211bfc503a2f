import { render } from '@testing-library/react';
import { expect, it } from 'vitest';
import { ZIcon, type ZIconProps } from './ZIcon';

const glyph = (props: ZIconProps) => {
  const text = render(<ZIcon {...props} />).container.querySelector('[dir]') as HTMLElement;
  const { fontSize, fontWeight } = getComputedStyle(text);
  return [text.textContent, fontSize, fontWeight];
};

it.each<[ZIconProps, string, string, string]>([
  [{ type: '&#xe695;' }, '\uE695', '22px', 'normal'],
  [{ type: '\uE695', size: 'xs' }, '\uE695', '16px', '100'],
  [{ type: '\uE695', size: 18 }, '\uE695', '18px', 'normal'],
  [{ type: '\uE695', size: 12, style: { fontSize: 20 } }, '\uE695', '20px', '100'],
  [{ type: 'no glyph' }, '', '22px', 'normal'],
])('%j', (props, ...expected) => {
  expect(glyph(props)).toEqual(expected);
});
