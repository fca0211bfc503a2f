import { monotonicNow } from '../monotonicClock';

const SECOND = 1000;

/** Cameras report a visible code many times a second. */
export const oncePerSecond = (onCode: (code: string) => void): ((code: string) => void) => {
  let last = { code: '', at: 0 };
  return (code) => {
    const now = monotonicNow();
    if (code === last.code && now - last.at < SECOND) return;
    last = { code, at: now };
    onCode(code);
  };
};
