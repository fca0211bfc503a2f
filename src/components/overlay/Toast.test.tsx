import { act, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { Navigator } from '@/framework/navigation/Navigator';
import { Root } from './Root';
import { Toast } from './Toast';
import { TopView } from './TopView';

beforeEach(() => {
  vi.useFakeTimers();
  render(<Root />);
});

const pass = (time: number) => act(() => void vi.advanceTimersByTime(time));
const isBlocking = () => getComputedStyle(screen.getByRole('alert').parentElement!).pointerEvents !== 'none';

it('shows the last message for its own full time', () => {
  act(() => Toast.info('A'));
  pass(900);
  act(() => Toast.fail('B'));
  pass(900);
  expect(screen.queryByText('A')).toBeNull();
  expect(screen.getByText('B')).toBeTruthy();
  pass(400);
  expect(TopView.elements).toEqual([]);
});

it('leaves a long message the time to be read', () => {
  act(() => Toast.info('请阅读并同意《Tavo网用户注销须知》', 0.5));
  pass(1500);
  expect(screen.getByText(/^请阅读/)).toBeTruthy();
  pass(1000);
  expect(TopView.elements).toEqual([]);
});

it('stays without an end until it is hidden', () => {
  act(() => Toast.loading('加载中', 0));
  pass(60_000);
  expect(screen.getByText('加载中')).toBeTruthy();
  act(() => Toast.hide());
  expect(screen.queryByText('加载中')).toBeNull();
  expect(vi.getTimerCount()).toBe(0);
});

it.each([
  ['a plain message', () => Toast.info('已加入'), false],
  ['a masked message', () => Toast.info('已加入', 1.5, null, true), true],
  ['show', () => Toast.show('已加入'), true],
  ['loading', () => Toast.loading('已加入'), true],
])('%s: does it hold the screen and the back key?', (_name, show, isHeld) => {
  act(show);
  expect(isBlocking()).toBe(isHeld);
  expect(Navigator.customBackHandler.length > 0).toBe(isHeld);
  act(() => Toast.hide());
  expect(Navigator.customBackHandler).toEqual([]);
});
