import { act, createEvent, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, it } from 'vitest';
import { createPointer } from './createPointer';
import { LineChart } from './LineChart';

const WIDTH = 300;

/** Eleven places, 30 apart. */
const Days = () => {
  const [selected, setSelected] = useState<number>();
  const labels = Array.from({ length: 11 }, (_, day) => `${day}`);
  return (
    <>
      <LineChart
        aria-label="趋势"
        lines={[{ name: '访客', colour: 'red', values: labels.map(Number) }]}
        describe={(place) => `${place}`}
        {...{ labels, selected, onSelect: setSelected }}
      />
      <output>{selected}</output>
    </>
  );
};

/** This window measures nothing: it is told how wide the chart is. */
const layOut = (chart: HTMLElement): void => {
  const { __reactLayoutHandler: tell } = chart as unknown as { __reactLayoutHandler: (event: object) => void };
  act(() => tell({ nativeEvent: { layout: { width: WIDTH } } }));
};

it('points where the finger taps or draws, and leaves the page to one that goes down', () => {
  render(<Days />);
  layOut(screen.getByRole('slider'));
  const touch = screen.getByRole('slider').lastElementChild as HTMLElement;
  const finger = (...way: [x: number, y: number][]): string | null => {
    const send = (type: 'mouseDown' | 'mouseMove' | 'mouseUp', [x, y]: [number, number] = [0, 0]): void => {
      const event = createEvent[type](touch, { clientX: x, clientY: y, buttons: 1 });
      fireEvent(touch, Object.defineProperties(event, { pageX: { value: x }, pageY: { value: y } }));
    };
    send('mouseDown', way[0]);
    for (const place of way.slice(1)) send('mouseMove', place);
    send('mouseUp', way.at(-1));
    return screen.getByRole('status').textContent;
  };
  expect(finger([62, 50])).toBe('2');
  expect(finger([60, 50], [60, 70], [62, 150])).toBe('2');
  expect(finger([60, 50], [90, 52], [150, 120])).toBe('5');
  expect(finger([60, 50], [90, 52], [900, 50])).toBe('10');
  expect(finger([299, 50])).toBe('');
});

it('holds a finger back from the phone’s own scrolling only while it draws', () => {
  const { tapping, drawing } = createPointer();
  const touch = { nativeEvent: { locationX: 0 }, touchHistory: { touchBank: [], numberActiveTouches: 0 } } as never;
  expect([tapping, drawing].map(({ onResponderGrant }) => onResponderGrant?.(touch))).toEqual([false, true]);
});
