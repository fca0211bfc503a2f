import { Component } from 'react';
import { Measures } from '@/components/theme/Measures';
import { childKey } from '@/framework/store/stateKey';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { CachedHomeBoundary } from './CachedHomeBoundary';
import { SiteHome } from './SiteHome';

interface Props {
  /** The page is the one in sight. */
  active: boolean;
  onSearchBtnVisible: (offset: number) => void;
}

const DEFAULT_SITE = 42;

/** "首页": what the current site has. Another site gets a page of its own, and nothing of the old one stays. */
@Store.pureRender()
@Store.connect(childKey(STATEKEYS.SITE_CURRENT_SITE, 'zdid'))
export class HomePage extends Component<Props> {
  static override contextType = Measures;

  override render() {
    const zdid = Store.get(childKey(STATEKEYS.SITE_CURRENT_SITE, 'zdid')) || DEFAULT_SITE;
    const { active, onSearchBtnVisible } = this.props;
    return (
      <CachedHomeBoundary key={zdid} zdid={zdid}>
        <SiteHome zdid={zdid} active={active} onSearchBtnVisible={onSearchBtnVisible} />
      </CachedHomeBoundary>
    );
  }
}
