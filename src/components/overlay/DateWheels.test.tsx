/*
 * Turns the wheels one after another with simulated scroll events and checks the date that
 * `onChange` last reported after each turn.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { DateWheels } from './DateWheels';
import { ITEM_HEIGHT } from './wheelOffsets';
import { chinaTime, type ChinaTime } from '@/framework/date/ChinaTime';

it('keeps what the other wheels were turned to', () => {
  vi.useFakeTimers();
  const onChange = vi.fn<(date: ChinaTime) => void>();
  const [min, max] = [chinaTime('2020-01-01'), chinaTime('2030-12-31')];
  render(<DateWheels start={chinaTime('2026-01-10')} min={min} max={max} height={220} onChange={onChange} />);
  const turn = (wheel: number, place: number): string | undefined => {
    fireEvent.scroll(screen.getAllByLabelText('选项')[wheel]!, { target: { scrollTop: place * ITEM_HEIGHT } });
    act(() => void vi.advanceTimersByTime(500));
    return onChange.mock.lastCall?.[0].format('yyyy-MM-dd');
  };
  // Places count from 0 within a wheel's values: year place 5 is 2020 + 5. Day 31, once chosen, is
  // cut to 28 for February 2025 but returns with January.
  expect([turn(1, 4), turn(2, 30), turn(0, 5), turn(1, 1), turn(1, 0)]).toEqual([
    '2026-05-10',
    '2026-05-31',
    '2025-05-31',
    '2025-02-28',
    '2025-01-31',
  ]);
});
