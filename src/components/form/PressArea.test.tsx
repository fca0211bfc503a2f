import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { PressArea } from './PressArea';

it.each([
  ['button', 'Enter', 1],
  ['button', ' ', 1],
  ['checkbox', 'Enter', 1],
  ['checkbox', ' ', 1],
  ['checkbox', 'a', 0],
  ['link', 'Enter', 1],
] as const)('a %s takes the key "%s"', (role, key, presses) => {
  const press = vi.fn();
  render(<PressArea role={role} onPress={press} />);
  fireEvent.keyDown(screen.getByRole(role), { key });
  fireEvent.keyUp(screen.getByRole(role), { key });
  expect(press).toHaveBeenCalledTimes(presses);
});

it('takes no press while disabled', () => {
  const press = vi.fn();
  render(<PressArea role="checkbox" disabled onPress={press} />);
  const area = screen.getByRole('checkbox');
  fireEvent.click(area);
  fireEvent.keyDown(area, { key: ' ' });
  expect(press).not.toHaveBeenCalled();
});
