import type { View } from 'react-native';
import type { hidden as onPhone } from './index';

const reach =
  (inert: boolean) =>
  (view: View | null): void => {
    if (view) Object.assign(view, { inert });
  };

/** Always the same two: React calls them when one takes the other's place. */
const [takeAway, giveBack] = [reach(true), reach(false)];

/** To the browser a hidden view is still one that the focus can go to. */
export const hidden = ((isHidden) => ({
  'aria-hidden': isHidden,
  ref: isHidden ? takeAway : giveBack,
})) satisfies typeof onPhone;
