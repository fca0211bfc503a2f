import type { TimeAway } from './subscribeToChanges';

/** What a view shows and can't load by itself: a list's `Pages`, or a single `Resource`. It ends with its holder. */
export interface DataSource<View> {
  view: View;
  subscribe: (onChange: (view: View) => void) => () => void;
  /** For people who come back after so long: an hour, if nothing else is said. */
  reload?: () => unknown;
  reloadAfter?: TimeAway;
}
