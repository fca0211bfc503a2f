import { area, type World } from './World';

/** A simulated failure, for one action or for all. */
export interface Fault {
  /** Part of the action's name or of the address; left out for every call. */
  on?: string;
  /** Seconds until the answer. */
  delay?: number;
  status?: number;
  code?: number;
  msg?: string;
  /** A body in place of the envelope, such as a page of HTML. */
  body?: string;
  /** The server handles the call, but its answer is lost; with a `status`, that of a gateway comes in its place. */
  isCutOff?: boolean;
  /** The call never reaches the server. */
  isDropped?: boolean;
  hasNoData?: boolean;
  /** Applies only to every n-th matching call. */
  every?: number;
  /** The number of calls that it applies to. */
  times?: number;
}

/** Every field of a fault, for those who write one by hand. */
export const faultExample: Required<Fault> = {
  on: 'goods.add',
  delay: 2,
  status: 500,
  code: 90500,
  msg: '请稍后再试',
  body: '<html>',
  isCutOff: true,
  isDropped: true,
  hasNoData: true,
  every: 3,
  times: 1,
};

interface ArmedFault extends Fault {
  matched: number;
  struck: number;
}

const armed = area<ArmedFault[]>(() => []);

export const addFault = (world: World, fault: Fault): void => {
  armed(world).push({ ...fault, matched: 0, struck: 0 });
};

export const clearFaults = (world: World): void => {
  armed(world).length = 0;
};

/** The faults that apply to this call, merged; later ones win. */
export const faultsFor = (world: World, action: string): Fault => {
  const striking = armed(world).filter((fault) => {
    if (fault.on && !action.includes(fault.on)) return false;
    fault.matched += 1;
    const isDue = fault.matched % (fault.every ?? 1) === 0 && fault.struck < (fault.times ?? Infinity);
    if (isDue) fault.struck += 1;
    return isDue;
  });
  return Object.assign({}, ...striking) as Fault;
};
