import { useState } from 'react';
import { childKey } from '../../../framework/store/stateKey';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { useStored } from '../../../framework/store/useStored';
import { currentSite } from '../../../utils/market/currentSite';
import { WaitingPosts } from '../../../parts/posts/WaitingPosts';
import { SORT_BAR_HEIGHT } from '../homeSizes';
import { lazyPart } from '../lazyPart';
import { WaitingPage } from '../WaitingPage';

interface Props {
  active: boolean;
  onSearchBtnVisible: (offset: number) => void;
}

const NewsFeedPage = lazyPart(
  () => import('./NewsFeedPage'),
  <WaitingPage barHeight={SORT_BAR_HEIGHT}>
    <WaitingPosts />
  </WaitingPage>,
);

/** Remounts the feed for another site, and for another user, who has other likes and follows. */
export const DiscoverTab = (props: Props) => {
  const zdid = useStored(currentSite);
  const userId = useStored(childKey(STATEKEYS.USER_INFO, 'id'));
  const [reader, setReader] = useState({ userId, count: 0 });
  // Signing in, for example to like a post, doesn't reload the feed.
  if (reader.userId !== userId) setReader({ userId, count: reader.count + (reader.userId ? 1 : 0) });
  return <NewsFeedPage key={`${zdid} ${reader.count}`} zdid={zdid} {...props} />;
};
