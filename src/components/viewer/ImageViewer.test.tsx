import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { Root } from '../overlay/Root';
import { TopView } from '../overlay/TopView';
import { ImageViewer } from './ImageViewer';
import { viewerServices } from './viewerServices';
import { unzoomed, fitInto, clampToEdges, zoomAt } from './zoom';

const imageUrls = [1, 2, 3].map((number) => ({ url: `https://example.com/${number}.jpg` }));
const open = (options = {}) => act(() => ImageViewer.open({ imageUrls, ...options }));
const layer = () => screen.getByRole('dialog');
/** Where a finger comes down. */
const surface = () => layer().firstElementChild as HTMLElement;
const pictures = () => [...layer().querySelectorAll('img')];

describe('the viewer', () => {
  beforeEach(() => {
    vi.useFakeTimers();
    new Store({ state: { application: {} } });
    render(<Root />);
  });

  it.each([
    [-1, 0],
    [3, 0],
    [0, 1],
    [undefined, 1],
  ])('index %s opens %d viewer', (index, count) => {
    open({ index });
    expect(TopView.elements).toHaveLength(count);
  });

  it('is open once and goes with the back key', () => {
    open();
    open({ index: 1 });
    expect(screen.getByText('2/3')).toBeTruthy();
    expect(Navigator.customBackHandler.map(({ key }) => key)).toEqual(['imageViewer']);
    act(() => void fireEvent.keyDown(document.body, { key: 'Escape' }));
    expect([TopView.elements, Navigator.customBackHandler]).toEqual([[], []]);
  });

  it.each([
    [undefined, 1],
    [0, 1],
    ['1', 2],
    [1, 2],
  ])('with previewImageUltraHD %s draws pictures %d times as large', (previewImageUltraHD, factor) => {
    open();
    const plain = Number.parseFloat(pictures()[0]?.style.width ?? '');
    act(ImageViewer.hide);
    Store.update(STATEKEYS.APP_FECONFIG, { previewImageUltraHD });
    open();
    expect(Number.parseFloat(pictures()[0]?.style.width ?? '')).toBe(plain * factor);
  });

  it.each([
    ['a tap closes it', 100, [], 0],
    ['a long press offers to save the picture', 700, [imageUrls[0]?.url], 1],
  ])('%s', (_name, time, saved, left) => {
    const save = vi.spyOn(viewerServices, 'downloadImage');
    open();
    fireEvent.mouseDown(surface(), { button: 0, buttons: 1 });
    act(() => void vi.advanceTimersByTime(time));
    fireEvent.mouseUp(surface(), { button: 0 });
    act(() => void vi.advanceTimersByTime(300));
    expect(save.mock.calls.flat()).toEqual(saved);
    expect(TopView.elements).toHaveLength(left);
    save.mockRestore();
  });
});

describe('zooming', () => {
  const window = { width: 300, height: 600 };

  it('keeps the point between the fingers where it is', () => {
    expect(zoomAt(unzoomed, 2, { x: 100, y: -50 })).toEqual({ scale: 2, x: -100, y: 50 });
    expect(zoomAt(unzoomed, 99, { x: 0, y: 0 }).scale).toBe(4);
  });

  it('lets no gap between an enlarged picture and the edge', () => {
    const picture = fitInto({ width: 1200, height: 1200 }, window);
    expect(picture).toEqual({ width: 300, height: 300 });
    expect(clampToEdges({ scale: 3, x: 500, y: -500 }, picture, window)).toEqual({ scale: 3, x: 300, y: -150 });
    expect(clampToEdges({ scale: 1, x: 40, y: 9 }, picture, window)).toEqual(unzoomed);
  });
});
