import type { View } from 'react-native';
import type { hidden as onPhone } from './index';

const setInert =
  (inert: boolean) =>
  (view: View | null): void => {
    if (view) Object.assign(view, { inert });
  };

/** Stable functions: React calls a ref again only when it changes. */
const [disable, enable] = [setInert(true), setInert(false)];

/** The browser would still let the focus go to a hidden view. */
export const hidden = ((isHidden) => ({
  'aria-hidden': isHidden,
  ref: isHidden ? disable : enable,
})) satisfies typeof onPhone;
