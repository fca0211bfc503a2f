import { area, type World } from './World';

interface Plan {
  /** Unix seconds. */
  due: number;
  run: (due: number) => void;
}

const plans = area((): Plan[] => []);

/** Schedules an action. `from` is when the previous step was due, so that repeated actions keep their interval. */
export const later = (world: World, seconds: number, run: Plan['run'], from = world.clock.now()): void => {
  plans(world).push({ due: from + seconds, run });
};

/** Runs all actions that are due, in order; one may schedule others. */
export const catchUp = (world: World): void => {
  const waiting = plans(world);
  for (;;) {
    const due = waiting.filter((plan) => plan.due <= world.clock.now());
    const [next] = due.toSorted((one, other) => one.due - other.due);
    if (!next) return;
    waiting.splice(waiting.indexOf(next), 1);
    next.run(next.due);
  }
};
