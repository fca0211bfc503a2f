import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Navigator } from '@/framework/navigation/Navigator';
import { DrawerTop, drawerCloseDefaultHandler } from './DrawerTop';
import { Root } from './Root';
import { closeSliderInside, shouldStayOpen, Slider } from './Slider';
import { TopView } from './TopView';

const backHandlers = () => Navigator.customBackHandler.map(({ key }) => key);

describe('the bottom drawer', () => {
  const show = (text: string, options = {}) =>
    act(() => DrawerTop.show({ content: <Text>{text}</Text>, drawerHeight: 200, ...options }));

  beforeEach(() => void render(<Root />));

  it('is there once, and the back key takes it away', () => {
    show('A');
    show('B');
    expect(screen.queryByText('A')).toBeNull();
    expect(backHandlers()).toEqual(['top']);
    act(() => void fireEvent.keyDown(document.body, { key: 'Escape' }));
    expect([TopView.elements, backHandlers()]).toEqual([[], []]);
  });

  it('stays until its opener removes it, when the opener asked to be told', () => {
    const onDrawerClose = vi.fn();
    show('A', { onDrawerClose });
    act(DrawerTop.hide);
    expect(onDrawerClose).toHaveBeenCalledTimes(1);
    expect(backHandlers()).toEqual(['top']);
    act(drawerCloseDefaultHandler);
    expect([TopView.elements, backHandlers()]).toEqual([[], []]);
  });

  it('leaves no back handler when all overlays are removed at once', () => {
    show('A');
    act(TopView.removeAll);
    expect(backHandlers()).toEqual([]);
  });
});

describe('the slider', () => {
  it.each([
    ['a slow drag of 70 %', { dx: 140, vx: 0 }, true],
    ['a slow drag of 85 %', { dx: 170, vx: 0 }, false],
    ['a flick out', { dx: 20, vx: 0.5 }, false],
    ['a flick back', { dx: 180, vx: -0.5 }, true],
  ])('after %s stays: %s', (_name, gesture, expected) => {
    expect(shouldStayOpen(gesture, 200)).toBe(expected);
  });

  it('is closed from anywhere while it is mounted', () => {
    const onCloseSlider = vi.fn();
    const { unmount } = render(<Slider viewWidth={200} onCloseSlider={onCloseSlider} />);
    act(closeSliderInside);
    unmount();
    closeSliderInside();
    expect(onCloseSlider).toHaveBeenCalledTimes(1);
  });
});
