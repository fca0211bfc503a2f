import { currentSite } from '../../../utils/market/currentSite';
import { useStored } from '../../../framework/store/useStored';
import { lazyPart } from '../lazyPart';

interface Props {
  active: boolean;
  onSearchBtnVisible: (offset: number) => void;
}

const NewsFeedPage = lazyPart(() => import('./NewsFeedPage'));

/** Another site has other stalls: its feed begins anew. */
export const DiscoverTab = (props: Props) => {
  const zdid = useStored(currentSite);
  return <NewsFeedPage key={zdid} zdid={zdid} {...props} />;
};
