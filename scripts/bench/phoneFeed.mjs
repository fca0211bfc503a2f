import { buildPhone } from '../lib/phoneBuild.mjs';
import { timeWalk } from '../phone/hermes/timeWalk.mjs';

const RUNS = 3;
/** In multiples of the time for the same number of plain views. */
const LIMIT = 22;

/** Renders goods cards while scrolling, in Hermes, compared with the same number of plain views rendered at once. */
export const phoneFeed = async () => {
  const steps = await timeWalk(buildPhone(), 'buyer', { runs: RUNS });
  const { time, plain } = steps.find(({ name }) => name === 'feed, 20 more');
  return [
    {
      what: 'Phone: 20 goods cards while scrolling',
      figure: `${(time / plain).toFixed(0)} times the work of plain views`,
      beside: `at most ${LIMIT}; ${time.toFixed(0)} and ${plain.toFixed(1)} ms here`,
      isKept: time <= LIMIT * plain,
    },
  ];
};
