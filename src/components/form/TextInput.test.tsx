import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { TextInput } from './TextInput';

const field = () => screen.getByRole<HTMLInputElement>('textbox');
const hasClearButton = () => screen.queryByLabelText('清空') !== null;

it.each([
  ['while-editing', false, true],
  ['unless-editing', true, false],
  ['always', true, true],
  ['never', false, false],
  [undefined, false, false],
])('mode %s shows the clear button before focus: %s, with focus: %s', (clearButtonMode, before, during) => {
  render(<TextInput clearButtonMode={clearButtonMode} defaultValue="100" />);
  expect(hasClearButton()).toBe(before);
  act(() => field().focus());
  expect(hasClearButton()).toBe(during);
  fireEvent.change(field(), { target: { value: '' } });
  expect(hasClearButton()).toBe(false);
});

it('empties the field and keeps the keyboard without reporting a blur or a focus', () => {
  const calls: string[] = [];
  const record = (name: string) => (text?: unknown) =>
    void calls.push(typeof text === 'string' ? `${name}:${text}` : name);
  render(
    <TextInput
      clearButtonMode="while-editing"
      onChangeText={record('text')}
      onClear={record('clear')}
      onFocus={record('focus')}
      onBlur={record('blur')}
    />,
  );
  act(() => field().focus());
  fireEvent.change(field(), { target: { value: '88' } });
  fireEvent.click(screen.getByLabelText('清空'));
  act(() => field().blur());
  expect(document.activeElement).toBe(field());
  expect(field().value).toBe('');
  expect(calls).toEqual(['focus', 'text:88', 'text:', 'clear']);
});

it('lets the field be left some time after a clear', () => {
  vi.useFakeTimers();
  const blur = vi.fn();
  render(<TextInput clearButtonMode="always" defaultValue="1" onBlur={blur} />);
  act(() => field().focus());
  fireEvent.click(screen.getByLabelText('清空'));
  vi.advanceTimersByTime(200);
  act(() => field().blur());
  expect(blur).toHaveBeenCalledTimes(1);
});

it.each([
  ['submit', true],
  [undefined, false],
] as const)('with the submit behaviour %s, Enter keeps the keyboard: %s', async (submitBehavior, isKept) => {
  render(<TextInput submitBehavior={submitBehavior} onSubmitEditing={() => undefined} />);
  act(() => field().focus());
  fireEvent.keyDown(field(), { key: 'Enter' });
  await act(() => vi.advanceTimersByTimeAsync(10));
  expect(document.activeElement === field()).toBe(isKept);
});
