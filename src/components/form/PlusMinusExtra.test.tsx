/*
 * Drives the stepper through its buttons and its field, mostly inside Cart. The component takes
 * its count from props, so Cart, which stores what is proposed, is what lets a change stay
 * visible. Tests about refused or blocked changes render the stepper directly with a mock instead.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, it, vi } from 'vitest';
import { PressArea } from './PressArea';
import { PlusMinusExtra, type PlusMinusExtraProps } from './PlusMinusExtra';

/** A caller that stores every proposed count. */
const Cart = ({ count: first = 1, ...props }: PlusMinusExtraProps) => {
  // The count passed in is just the starting value; later props don't change it.
  const [count, setCount] = useState(first);
  return <PlusMinusExtra {...props} count={count} onPlus={setCount} onMinus={setCount} onChangeCount={setCount} />;
};

const field = () => screen.getByLabelText<HTMLInputElement>('数量');
const type = (value: string) => fireEvent.change(field(), { target: { value } });
const press = (name: string) => fireEvent.click(screen.getByLabelText(name));

it('counts every one of ten quick taps, up and down', () => {
  render(<Cart />);
  for (let tap = 0; tap < 10; tap += 1) press('增加');
  expect(field().value).toBe('11');
  for (let tap = 0; tap < 10; tap += 1) press('减少');
  expect(field().value).toBe('1');
});

// Columns after the name: the text, the limits, the field right after typing, and after leaving
// it. The start is 3, so '1a' is refused, and an emptied field comes back as 3, not as the least.
// The most is applied while typing, the least on leaving.
it.each([
  ['leading zeros', '007', {}, '7', '7'],
  ['a letter', '1a', {}, '3', '3'],
  ['nothing', '', { minCount: 1 }, '', '3'],
  ['less than the least', '0', { minCount: 2 }, '0', '2'],
  ['more than the most', '99', { maxCount: 20 }, '20', '20'],
  ['any number where the most is 0', '99', { maxCount: 0 }, '99', '99'],
])('typing %s shows a valid number once the field is left', (_case, text, limits, typed, left) => {
  render(<Cart count={3} {...limits} />);
  type(text);
  expect(field().value).toBe(typed);
  fireEvent.blur(field());
  expect(field().value).toBe(left);
});

it('stops at its limits and takes nothing while disabled', () => {
  const propose = vi.fn();
  const all = { onPlus: propose, onMinus: propose };
  // Both limits equal the count, so each button is blocked by its own limit; the second render has
  // no limits and blocks them through disabled alone.
  const { rerender } = render(<PlusMinusExtra count={1} minCount={1} maxCount={1} {...all} />);
  press('增加');
  press('减少');
  rerender(<PlusMinusExtra count={5} disabled {...all} />);
  press('增加');
  expect(propose).not.toHaveBeenCalled();
  expect(screen.getByText('5')).toBeTruthy();
});

it('keeps showing the count of a caller that refuses the proposed one', () => {
  const propose = vi.fn();
  // The count is a string here but is proposed as a number: '4' leads to 5.
  render(<PlusMinusExtra count="4" onPlus={propose} />);
  press('增加');
  expect(propose).toHaveBeenCalledWith(5);
  expect(field().value).toBe('4');
});

it('is entered with its count selected, but never selects what has been typed since', async () => {
  render(<Cart />);
  // The order of a real mouse click, where focus comes between press and click.
  fireEvent.mouseDown(field());
  act(() => field().focus());
  fireEvent.click(field());
  const selection = () => field().value.slice(field().selectionStart ?? 0, field().selectionEnd ?? 0);
  expect(selection()).toBe('1');
  type('2');
  // Gives a selection that runs late the time to show itself.
  await act(() => vi.advanceTimersByTimeAsync(100));
  expect([field().value, selection()]).toEqual(['2', '']);
});

it('can be typed into in a row that opens something', () => {
  const open = vi.fn();
  render(
    <PressArea onPress={open}>
      <Cart />
    </PressArea>,
  );
  fireEvent.click(field());
  expect(open).not.toHaveBeenCalled();
});
