import { beforeEach, vi } from 'vitest';

/** For tests that count by the day: midnight, which may come at any time in tests, is far away. */
export const atNoon = (): void => beforeEach(() => void vi.setSystemTime(new Date().setHours(36, 0, 0, 0)));
