import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Linking } from 'react-native';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Alert } from './Alert';
import { ask } from './ask';
import { confirmCall } from './confirmCall';
import { Modal } from './Modal';
import { openSheet } from './openSheet';
import { Root } from './Root';
import { TopView } from './TopView';
import { indexAt, snapOffset } from './wheelOffsets';

const press = (text: string) => act(async () => void fireEvent.click(screen.getByText(text)));
const names = () => TopView.elements.map(({ name }) => name);

beforeEach(() => void render(<Root />));

it('closes a dialog before its button acts, so that the next one can open', async () => {
  const seen: string[][] = [];
  act(() =>
    Alert.alert({
      title: '提示',
      cancelText: '退出',
      onCancel: () => {
        Alert.alert({ message: '真的退出？', confirmText: '确定' });
        seen.push(names());
      },
    }),
  );
  await press('退出');
  expect(seen).toEqual([['ALERT_KEY']]);
  expect(screen.getByText('真的退出？')).toBeTruthy();
  await press('确定');
  expect(names()).toEqual([]);
});

it('keeps a dialog without buttons until it is closed by its opener', () => {
  act(() => Alert.alert({ title: '升级中' }));
  expect(screen.queryAllByRole('button')).toEqual([]);
  act(() => Alert.close());
  expect(names()).toEqual([]);
});

it.each([
  ['its cancel button', { cancelText: '取消', confirmText: '删除' }, { onCancel: 1, onConfirm: 0 }, []],
  ['the only button of a notice', { confirmText: '知道了', isNotice: true }, { onCancel: 0, onConfirm: 1 }, []],
  ['nothing where the only button acts', { confirmText: '去登录' }, { onCancel: 0, onConfirm: 0 }, ['ALERT_KEY']],
])('takes Escape in a dialog as %s', (_meaning, texts, calls, left) => {
  const acts = { onCancel: vi.fn(), onConfirm: vi.fn() };
  act(() => Alert.alert({ title: '提示', ...texts, ...acts }));
  act(() => void fireEvent.keyDown(document.body, { key: 'Escape' }));
  expect(acts.onCancel).toHaveBeenCalledTimes(calls.onCancel);
  expect(acts.onConfirm).toHaveBeenCalledTimes(calls.onConfirm);
  expect(names()).toEqual(left);
});

it.each([
  ['its button', true, () => press('删除')],
  ['another dialog in its place', false, () => act(async () => Alert.alert({ message: '网络已断开' }))],
])('ends a question by %s', async (_how, answer, end) => {
  let answered: Promise<boolean> | undefined;
  act(() => void (answered = ask({ title: '删除地址？', cancelText: '取消', confirmText: '删除' })));
  await end();
  expect(await answered).toBe(answer);
});

it('closes a card that only has a button of its own by the back key, too', async () => {
  const closed = vi.fn();
  act(() => void openSheet({ animationType: 'fade' }, () => '新人礼包').then(closed));
  act(() => void fireEvent.keyDown(document.body, { key: 'Escape' }));
  await waitFor(() => expect([names(), closed.mock.calls]).toEqual([[], [[undefined]]]));
});

it('leaves out missing buttons', () => {
  act(() => Modal.alert('标题', '内容', [{ text: 'a' }, null, { text: 'b' }]));
  expect(screen.getAllByRole('button').map((button) => button.textContent)).toEqual(['a', 'b']);
});

it.each([
  [
    'throws',
    () => {
      throw new Error('offline');
    },
  ],
  ['rejects', () => Promise.reject(new Error('offline'))],
])('closes the action sheet and notes a choice that %s', async (_how, onPress) => {
  const log = vi.spyOn(console, 'log').mockReturnValue();
  act(() => Modal.showAction('', '', [{ text: '保存', onPress }]));
  await press('保存');
  expect(names()).toEqual([]);
  expect(log).toHaveBeenCalledTimes(1);
  log.mockRestore();
});

describe('the picker', () => {
  const list = ['S', 'M', 'L', 'XL'].map((name, id) => ({ id, name }));
  const fieldNames = { value: 'id', label: 'name' } as const;

  it('reports the item it started with and closes only itself', async () => {
    const onFinished = vi.fn();
    act(() => Modal.open({}, null));
    act(() => Modal.showPicker('尺码', list, { currentIndex: 3, fieldNames, onFinished }, 'SIZE'));
    await press('确定');
    expect(onFinished).toHaveBeenCalledWith(3, list[3], 3);
    expect(names()).toEqual(['modal_content_wrapper']);
  });

  it('has nothing to report for an empty list', async () => {
    const onFinished = vi.fn();
    act(() => Modal.showPicker('尺码', [], { onFinished }));
    await press('确定');
    expect(onFinished).not.toHaveBeenCalled();
  });

  it.each([
    [100, 88, 2],
    [110, 88, 2],
    [111, 132, 3],
    // Some phones report a little less than they were scrolled to.
    [87.6, 88, 2],
    [-20, 0, 0],
    [400, 396, 3],
  ])('let go at %d it rests at %d and has chosen %d', (offset, rest, index) => {
    expect([Math.max(snapOffset(offset), 0), indexAt(offset, list.length)]).toEqual([rest, index]);
  });
});

it('says so when the phone cannot call', async () => {
  const open = vi.spyOn(Linking, 'openURL').mockRejectedValue(new Error('no dialler'));
  act(() => confirmCall('020-81234567'));
  await press('呼叫');
  expect(open).toHaveBeenCalledWith('tel:020-81234567');
  expect(screen.getByText('呼叫失败')).toBeTruthy();
  open.mockRestore();
});
