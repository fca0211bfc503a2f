/*
 * Drives overlays through `Modal`, `Alert`, `Toast` and `openSheet` inside a rendered `Root`, then
 * checks what is left in `TopView.elements`, in the document and in `modalMap`. Timers are faked,
 * so a test opens something, passes enough milliseconds for the movement to end, and then looks.
 * Where a check comes without passing time, the effect has to be immediate. The cases range from
 * replacing and hiding through the mask, the back key and the focus to sheets awaited as promises.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Animated, Text, TextInput } from 'react-native';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Navigator } from '@/framework/navigation/Navigator';
import { Alert } from './Alert';
import { Modal } from './Modal';
import { modalMap } from './ModalWrapper';
import { openSheet } from './openSheet';
import { Root } from './Root';
import { Toast } from './Toast';
import { TopView } from './TopView';

/**
 * The async variant also lets promises settle between timers, which the awaited sheets need.
 */
const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));
const escape = () => act(() => void fireEvent.keyDown(document.body, { key: 'Escape' }));
const names = () => TopView.elements.map(({ name }) => name);
const masks = () =>
  [...document.querySelectorAll('div')].filter((view) => /0\.50?\)$/.test(getComputedStyle(view).backgroundColor));

beforeEach(() => {
  vi.useFakeTimers();
  render(
    <Root>
      <TextInput aria-label="搜索" />
    </Root>,
  );
});

describe('opening and closing', () => {
  it('replaces the modal of the same key at once and takes the toast away', async () => {
    act(() => Modal.open({ animationType: 'fade' }, <Text>A</Text>));
    await pass(400);
    act(() => Toast.loading('加载中', 0));
    act(() => Modal.open({ animationType: 'fade' }, <Text>B</Text>));
    // A is gone before any time passes, and the single name shows that the toast went too. The
    // wait afterwards proves that nothing left over from A takes B away.
    expect(screen.queryByText('A')).toBeNull();
    expect(names()).toEqual(['modal_content_wrapper']);
    await pass(1000);
    expect(screen.getByText('B')).toBeTruthy();
  });

  it('closes what was opened in the same turn', async () => {
    act(() => Modal.open({ modalKey: 'K', animationType: 'slide' }, <Text>old</Text>));
    act(() => {
      // Both calls share one turn, so `hide` can run before the new wrapper has mounted and
      // entered itself in `modalMap`.
      Modal.open({ modalKey: 'K', animationType: 'slide' }, <Text>new</Text>);
      Modal.hide('K');
    });
    await pass(1000);
    expect(names()).toEqual([]);
  });

  it('waits for a running screen transition with the window container', async () => {
    let arrive = (): void => undefined;
    const blocked = vi.spyOn(Navigator, 'blocked', 'get').mockReturnValue(true);
    const transition = vi
      .spyOn(Navigator, 'checkTransition')
      .mockReturnValue(new Promise((resolve) => (arrive = resolve)));
    act(() => Modal.open({ modalKey: 'later', useRNModal: true }, <Text>later</Text>));
    act(() => Modal.open({ modalKey: 'closed', useRNModal: true }, <Text>closed</Text>));
    expect(screen.queryByText('later')).toBeNull();
    // Closed while still waiting, this one has nothing to animate and is removed at once; the end
    // of the transition, which both wait for, must not bring it back.
    act(() => Modal.hide('closed'));
    await act(async () => arrive());
    expect(screen.getByText('later')).toBeTruthy();
    expect(names()).toEqual(['later']);
    blocked.mockRestore();
    transition.mockRestore();
  });

  // Without `useRNModal`, the end of hiding removes the modal, so there is nothing to show again
  // and `setVisible` returns false.
  it.each([
    [true, true],
    [false, false],
  ])('hidden for a while with useRNModal %s: can be shown again %s', async (useRNModal, isKept) => {
    act(() => Modal.open({ modalKey: 'K', animationType: 'fade', useRNModal }, <Text>content</Text>));
    await pass(400);
    act(() => void Modal.setVisible('K', false));
    await pass(400);
    expect(Modal.setVisible('K', true)).toBe(isKept);
    act(() => Modal.hide('K'));
    await pass(400);
    expect(names()).toEqual([]);
  });
});

it('goes though a finger that still drags it stops the closing', () => {
  act(() => Modal.open({ modalKey: 'K', animationType: 'slide' }, null));
  let stopClosing = (): void => undefined;
  // This animation never ends by itself; `stopClosing` reports its end as unfinished, as an
  // interrupted one does. The modal has to go even then, or it would remain in `TopView`.
  vi.spyOn(Animated, 'timing').mockReturnValue({
    start: (onEnd) => (stopClosing = () => onEnd?.({ finished: false })),
    stop: () => undefined,
    reset: () => undefined,
  });
  act(() => Modal.hide('K'));
  expect(names()).toEqual(['K']);
  act(() => stopClosing());
  expect(names()).toEqual([]);
});

describe('the mask', () => {
  const open = (modalKey: string, options = {}) =>
    act(() => Modal.open({ modalKey, ...options }, <Text>{modalKey}</Text>));

  it('dims once, with the lowest modal, and the next one takes over', async () => {
    act(() => {
      Modal.open({ modalKey: 'A' }, null);
      Modal.open({ modalKey: 'B' }, null);
    });
    expect(masks()).toHaveLength(1);
    // C dims although A already does, and hiding it leaves A's mask alone. When A goes,
    // `handOverMask` finds B, which isn't dimmed yet, and passes the mask on.
    open('C', { forceBackgroundColor: true });
    expect(masks()).toHaveLength(2);
    act(() => Modal.hide('C'));
    act(() => Modal.hide('A'));
    expect(masks()).toHaveLength(1);
    expect(names()).toEqual(['B']);
  });

  it.each([
    ['fade', {}, false],
    ['fade', { maskClosable: true }, true],
    ['slide', {}, true],
  ])('%s %j: a press beside the content closes it: %s', async (animationType, options, isClosing) => {
    const onModalClose = vi.fn();
    open('K', { animationType, onModalClose, ...options });
    await pass(400);
    // A press on the content itself must not count as one beside it.
    fireEvent.click(screen.getByText('K'));
    await pass(400);
    expect(names()).toEqual(['K']);
    fireEvent.click(screen.getByRole('dialog').parentElement!.previousElementSibling!);
    await pass(400);
    expect(names()).toEqual(isClosing ? [] : ['K']);
    expect(onModalClose).toHaveBeenCalledTimes(isClosing ? 1 : 0);
  });
});

describe('the back key', () => {
  it('reaches only the topmost modal, and does what its opener says', async () => {
    const close = vi.fn(() => Modal.hide('B'));
    act(() => Modal.open({ modalKey: 'A', maskClosable: true }, null));
    act(() => Modal.open({ modalKey: 'B', onRequestClose: close }, null));
    act(() => Modal.open({ modalKey: 'C' }, null));
    // C is topmost and can't be closed by its mask, so the press ends there without reaching B.
    escape();
    expect(names()).toEqual(['A', 'B', 'C']);
    act(() => Modal.hide('C'));
    escape();
    expect(names()).toEqual(['A']);
    escape();
    expect(names()).toEqual([]);
    escape();
    expect(close).toHaveBeenCalledTimes(1);
  });

  it('stays with the upper modal when a lower one goes', () => {
    act(() => Modal.open({ modalKey: 'A', maskClosable: true }, null));
    act(() => Modal.open({ modalKey: 'B', maskClosable: true }, null));
    // Removing A must give up only A's claim on the key, not that of B above it.
    act(() => Modal.hide('A'));
    escape();
    expect(names()).toEqual([]);
  });
});

it('keeps the focus inside and gives it back', async () => {
  const field = screen.getByLabelText('搜索');
  field.focus();
  act(() => Modal.open({ animationType: 'fade', maskClosable: true }, <TextInput aria-label="数量" autoFocus />));
  expect(document.activeElement).toBe(screen.getByLabelText('数量'));
  act(() => field.focus());
  expect(screen.getByRole('dialog').contains(document.activeElement)).toBe(true);
  act(() => Modal.hide());
  // Checked without passing time: the focus returns as soon as closing starts, not after the fade.
  expect(document.activeElement).toBe(field);
});

describe('a sheet that is waited for', () => {
  const openDialog = (settled: (value: unknown) => void) => {
    let answer: (value?: string) => void = () => undefined;
    act(() => {
      void openSheet<string>({ modalKey: 'S' }, (close) => {
        answer = close;
        return <Text>choose</Text>;
      }).then(settled);
    });
    // Read after `act`, when the sheet's content has been built and `answer` is its real `close`.
    return answer;
  };

  // The button answers twice, and only the first value counts; closing without an answer gives
  // undefined.
  it.each<[string, (answer: (value?: string) => void) => void, string | undefined]>([
    ['its button', (answer) => (answer('红'), answer('蓝')), '红'],
    ['the back key', escape, undefined],
    ['being replaced', () => Modal.open({ modalKey: 'S' }, null), undefined],
    ['the end of all overlays', () => Modal.removeAll(), undefined],
  ])('answers once, after it has gone, when closed by %s', async (_by, close, expected) => {
    // The check inside runs when the promise settles, so an answer that arrives while the sheet is
    // still on screen fails.
    const settled = vi.fn(() => expect(screen.queryByText('choose')).toBeNull());
    const answer = openDialog(settled);
    await pass(400);
    await act(async () => close(answer));
    await pass(400);
    expect(settled.mock.calls).toEqual([[expected]]);
  });

  it('leaves the next one alone when its own answer comes late', async () => {
    const late = openDialog(vi.fn());
    await pass(400);
    escape();
    await pass(400);
    openDialog(vi.fn());
    await pass(400);
    // The first sheet has already settled through the back key; its old `close` must not hit the
    // new sheet with the same key.
    act(() => late('红'));
    await pass(400);
    expect(names()).toEqual(['S']);
  });
});

it('leaves nothing behind after a hundred openings', async () => {
  const before = document.querySelectorAll('*').length;
  const pressed = vi.fn();
  for (let round = 0; round < 100; round += 1) {
    act(() => Alert.alert({ modalKey: `K${round}`, title: '取消关注', confirmText: '继续取消', onConfirm: pressed }));
    act(() => Toast.info('已取消'));
    const button = screen.getByText('继续取消');
    fireEvent.click(button);
    // The first click starts the closing, after which the gate around the content refuses presses,
    // so 100 rounds give 100 calls, not 200.
    fireEvent.click(button);
    await pass(1500);
  }
  expect(pressed).toHaveBeenCalledTimes(100);
  expect(document.querySelectorAll('*').length).toBe(before);
  expect(vi.getTimerCount()).toBe(0);
  // `Object.keys` also counts entries that are null, so a modal stuck in closing would show up
  // here.
  expect([Navigator.customBackHandler, TopView.elements, Object.keys(modalMap)]).toEqual([[], [], []]);
});
