import { area, type World } from './World';

interface Plan {
  /** Unix seconds. */
  due: number;
  run: (due: number) => void;
}

const plans = area((): Plan[] => []);

/** What will happen by itself. `from` is when the last step was due, so that a chain keeps its rhythm. */
export const later = (world: World, seconds: number, run: Plan['run'], from = world.clock.now()): void => {
  plans(world).push({ due: from + seconds, run });
};

/** Lets everything happen that has become due, in its order; one thing may lead to the next. */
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
