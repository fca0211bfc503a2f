import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { SelectBlock, type SelectBlockProps } from './SelectBlock';
import { SelectItem } from './SelectItem';

const tiles = (count: number) =>
  Array.from({ length: count }, (_tile, index) => <SelectItem key={index} title={`色${index}`} />);
const shown = () => screen.queryAllByRole('checkbox').length;
const colours = (props: SelectBlockProps) => <SelectBlock title="颜色" switchs minNum={9} {...props} />;

it.each([
  ['folded to its first tiles', { list: tiles(12), minNum: 3 }, 3, true],
  ['to its head alone', { list: tiles(12), minNum: 0 }, 0, true],
  ['open at first', { list: tiles(12), defaultExpand: true }, 12, true],
  ['open for the sake of its active tile', { list: tiles(12), activeIndex: 9 }, 12, true],
  ['without a switch up to nine tiles', { list: tiles(9), minNum: 3, hideSwitchButtonWhileLgtNine: true }, 9, false],
  ['with a switch from ten on', { list: tiles(10), hideSwitchButtonWhileLgtNine: true }, 9, true],
  ['unable to fold', { list: tiles(12), switchs: false }, 12, false],
])('stands %s', (_case, props, count, hasSwitch) => {
  render(colours(props));
  expect(shown()).toBe(count);
  expect(screen.queryByText(/展开|收起/) !== null).toBe(hasSwitch);
});

it('folds again when the category changes', () => {
  const { rerender } = render(colours({ list: tiles(12), selectedCategoryId: 1 }));
  fireEvent.click(screen.getByText('展开'));
  expect(shown()).toBe(12);
  rerender(colours({ list: tiles(12), selectedCategoryId: 2 }));
  expect(shown()).toBe(9);
});
