import type { LongListOptions } from '@/parts/list/LongList';

/** What the screens pass to each list of follows. */
export interface FollowListProps {
  /** Filters the follows, in search results. */
  keyword?: string;
  onScroll?: LongListOptions['onScroll'];
}
