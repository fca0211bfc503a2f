import { beforeEach, vi } from 'vitest';
import { chinaNow } from '@/framework/date/ChinaTime';

const HOUR = 3_600_000;

/** For tests that count by the day: midnight, which may come at any time in tests, is far away. */
export const atNoon = (): void =>
  beforeEach(() => void vi.setSystemTime(chinaNow().startOf('day').milliseconds + 36 * HOUR));
