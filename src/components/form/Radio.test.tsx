import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { Radio, RadioItem } from './Radio';

const active = () =>
  screen
    .getAllByRole('radio')
    .flatMap((item) => (item.getAttribute('aria-checked') === 'true' ? [item.textContent] : []));
const press = (name: string) => fireEvent.click(screen.getByText(name));

it.each([
  [true, []],
  [false, ['M']],
])('a second press with toggle %s leaves %j active and reports the value again', (toggle, left) => {
  const change = vi.fn();
  render(
    <Radio toggle={toggle} defaultChecked="S" onChange={change}>
      <RadioItem text="S" value={1} />
      <RadioItem text="M" value={2} />
      <RadioItem text="L" value={3} disabled />
    </Radio>,
  );
  expect(active()).toEqual(['S']);
  press('M');
  press('L');
  expect(active()).toEqual(['M']);
  press('M');
  expect(active()).toEqual(left);
  expect(change.mock.calls).toEqual([[2], [2]]);
});

it('moves between its items with the arrow keys', () => {
  render(
    <Radio>
      <RadioItem text="S" />
      <RadioItem text="M" disabled />
      <RadioItem text="L" />
    </Radio>,
  );
  const [first, , last] = screen.getAllByRole('radio');
  first?.focus();
  fireEvent.keyDown(first!, { key: 'ArrowRight' });
  expect(document.activeElement).toBe(last);
  fireEvent.keyDown(last!, { key: 'ArrowDown' });
  expect(document.activeElement).toBe(first);
});
