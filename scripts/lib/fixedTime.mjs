// What the sandbox holds depends on the day and the hour: whoever imports this first finds the same at any time. NOW
// chooses another moment, such as 2027-01-01T00:03+08:00.
import { moveClock } from './movedClock.mjs';

moveClock(new Date(process.env.NOW ?? '2026-12-23T14:00+08:00'));
