import type { LongListOptions } from '../../../parts/list/LongList';

/** What the screens pass to each list of follows. */
export interface FollowListProps {
  /** Narrows the follows, in the result of a search. */
  keyword?: string;
  onScroll?: LongListOptions['onScroll'];
}
