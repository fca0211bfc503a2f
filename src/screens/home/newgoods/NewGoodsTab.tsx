import { below } from '../../../framework/store/stateKey';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { useStored } from '../../../framework/store/useStored';
import { WaitingCards } from '../../../parts/goods/list/WaitingCards';
import { FILTER_BAR_HEIGHT } from '../homeSizes';
import { lazyPart } from '../lazyPart';
import { WaitingPage } from '../WaitingPage';

interface Props {
  active: boolean;
  onSearchBtnVisible: (offset: number) => void;
}

const DEFAULT_SITE = 42;

const NewGoodsPage = lazyPart(
  () => import('./NewGoodsPage'),
  <WaitingPage barHeight={FILTER_BAR_HEIGHT}>
    <WaitingCards />
  </WaitingPage>,
);

/** Another site has filters of its own, and nothing of the old one's stays. */
export const NewGoodsTab = (props: Props) => {
  const zdid = useStored(below(STATEKEYS.SITE_CURRENT_SITE, 'zdid')) || DEFAULT_SITE;
  return <NewGoodsPage key={zdid} zdid={zdid} {...props} />;
};
