import type { TimeAway } from './reloadAfterAway';

/** Data that a view shows but doesn't load itself: a list's `Pages`, or a single `Resource`. */
export interface DataSource<View> {
  view: View;
  subscribe: (onChange: (view: View) => void) => () => void;
  /** Runs when people come back to the screen after `reloadAfter`, by default an hour. */
  reload?: () => unknown;
  reloadAfter?: TimeAway;
}
