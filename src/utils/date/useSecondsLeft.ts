import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { serverNow } from './serverClock';

/** Seconds after an end during which a page that is drawn only then still reports it. */
const JUST_OVER = 60;

/** Counts down the seconds to a time of the server's clock, even if the phone's clock is wrong; then stays 0. */
export const useSecondsLeft = (end: number, clockOffset: number, onEnd?: () => void): number => {
  const [, draw] = useState(0);
  const left = Math.max(0, end - serverNow(clockOffset));
  const isRunning = left > 0;
  const reportedEnd = useRef(0);
  const reportOnce = useEffectEvent(() => {
    if (serverNow(clockOffset) < end || reportedEnd.current === end) return;
    reportedEnd.current = end;
    onEnd?.();
  });
  const tick = useEffectEvent(() => {
    draw((count) => count + 1);
    reportOnce();
  });
  const isJustOver = !isRunning && serverNow(clockOffset) - end < JUST_OVER;
  useEffect(() => {
    // Nothing ticks where the page is drawn in the last moment.
    if (isJustOver) reportOnce();
    if (!isRunning) return undefined;
    const timer = setInterval(tick, 1000);
    return () => clearInterval(timer);
  }, [isRunning, isJustOver]);
  return left;
};
