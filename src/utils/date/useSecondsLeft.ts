import { useEffect, useEffectEvent, useState } from 'react';
import { serverNow } from './serverClock';

/** Counts down the seconds to a time of the server's clock, even if the phone's clock is wrong; then stays 0. */
export const useSecondsLeft = (end: number, clockOffset: number, onEnd?: () => void): number => {
  const [, draw] = useState(0);
  const left = Math.max(0, end - serverNow(clockOffset));
  const isRunning = left > 0;
  const tick = useEffectEvent(() => {
    draw((count) => count + 1);
    if (serverNow(clockOffset) >= end) onEnd?.();
  });
  useEffect(() => {
    if (!isRunning) return undefined;
    const timer = setInterval(tick, 1000);
    return () => clearInterval(timer);
  }, [isRunning]);
  return left;
};
