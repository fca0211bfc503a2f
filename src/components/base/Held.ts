import type { Away } from './hearChanges';

/** What a view shows and can't load by itself: a list's `Pages`, or a single `Resource`. It ends with its holder. */
export interface Held<View> {
  view: View;
  hold: (onChange: (view: View) => void) => () => void;
  /** For people who come back after so long: an hour, if nothing else is said. */
  reload?: () => unknown;
  reloadAfter?: Away;
}
