import { act, fireEvent, render } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import type { NewsPost } from '@/framework/api/records/post';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { showNewsShareSheet } from '../sheet/showNewsShareSheet';
import { ImageViewer } from '../viewer/ImageViewer';
import { DrawerTop } from './DrawerTop';
import { Modal } from './Modal';
import { modalMap } from './ModalWrapper';
import { openSheet } from './openSheet';
import { Root } from './Root';
import { closeSliderInside, Slider } from './Slider';
import { Toast } from './Toast';
import { TopView } from './TopView';

const ROUNDS = 25;

const openSlider = (): void =>
  Modal.open(
    { modalKey: 'slider', backgroundColor: 'transparent', onRequestClose: closeSliderInside },
    <Slider viewWidth={300} onCloseSlider={() => Modal.hide('slider')}>
      <Text>filter</Text>
    </Slider>,
  );

/** Listeners of the window and the document that were added and not removed. */
const listeners = new Map<string, number>();

const countListeners = (target: Document | Window): void => {
  for (const [method, step] of [
    ['addEventListener', 1],
    ['removeEventListener', -1],
  ] as const) {
    const original = target[method].bind(target) as EventTarget['addEventListener'];
    vi.spyOn(target as EventTarget, method).mockImplementation((...call: Parameters<typeof original>) => {
      const [type] = call;
      listeners.set(type, (listeners.get(type) ?? 0) + step);
      original(...call);
    });
  }
};

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'log').mockReturnValue();
  listeners.clear();
  countListeners(window);
  countListeners(document);
  new Store({ state: { application: {} } });
  render(<Root />);
});

const left = () => ({
  views: document.querySelectorAll('*').length,
  listeners: Object.fromEntries([...listeners].filter(([, number]) => number !== 0)),
  timers: vi.getTimerCount(),
  backHandlers: Navigator.customBackHandler.length,
  overlays: TopView.elements.length,
  modals: Object.keys(modalMap).length,
});

it.each<[string, () => unknown]>([
  ['list of choices', () => Modal.showAction('', '', [{ text: '拍照' }])],
  ['wheel', () => Modal.showPicker('尺码', [{ value: 1, label: 'S' }])],
  ['sheet', () => openSheet({}, () => <Text>sizes</Text>)],
  ['share sheet', () => showNewsShareSheet({ title: '大衣', goods_wap_url: 'https://example.com' } as NewsPost)],
  ['drawer', () => DrawerTop.show({ drawerHeight: 200, content: <Text>filter</Text> })],
  ['slider', openSlider],
  ['picture viewer', () => ImageViewer.open({ imageUrls: [{ url: 'https://example.com/1.jpg' }] })],
  ['toast', () => Toast.info('已保存')],
])('a %s that was opened many times leaves nothing behind', async (_name, open) => {
  const openAndClose = async (): Promise<void> => {
    act(() => void open());
    await act(() => vi.advanceTimersByTimeAsync(500));
    expect(TopView.elements).toHaveLength(1);
    act(() => void fireEvent.keyDown(document.body, { key: 'Escape' }));
    await act(() => vi.advanceTimersByTimeAsync(2500));
  };
  // The first one may load what all others use, such as the icon font and the player of animations.
  await openAndClose();
  await vi.dynamicImportSettled();
  await act(() => vi.advanceTimersByTimeAsync(15_000));
  const before = left();
  for (let round = 1; round < ROUNDS; round += 1) await openAndClose();
  expect(left()).toEqual(before);
  expect(before).toMatchObject({ timers: 0, backHandlers: 0, overlays: 0, modals: 0 });
});
