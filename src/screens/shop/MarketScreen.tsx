import { SafeStateScreen, type NavigationScreenProps } from '@/components/base/SafeStateScreen';
import { LoadingScreen } from '@/components/page/LoadingScreen';
import { Screen } from '@/components/page/Screen';
import { TabPages } from '@/components/tabs/TabPages';
import { TabSet } from '@/components/tabs/TabSet';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { pageCtrl } from '@/utils/market/pageCtrl';
import { MarketHeader } from './market/MarketHeader';
import { MarketShopList } from './market/MarketShopList';
import { getTabs, ShopType } from './market/marketTabs';

interface State {
  tabKey: string;
}

type Props = NavigationScreenProps<{ tabKey?: ShopType }>;

const currentSite = () => Store.get(STATEKEYS.SITE_CURRENT_SITE);

/** The stalls of the current site, by kind. */
@Store.connect(STATEKEYS.SITE_CURRENT_SITE)
export default class MarketScreen extends SafeStateScreen<Props, State> {
  override state: State = { tabKey: this.navigationParams.tabKey ?? ShopType.all };

  private site = currentSite()?.zdid;

  override componentDidMount(): void {
    this.addCleanup(pageCtrl.on('tab', this.changeTab));
  }

  override componentDidUpdate(): void {
    const site = currentSite()?.zdid;
    if (site === this.site) return;
    this.site = site;
    this.setStateSafely({ tabKey: ShopType.all });
  }

  changeTab = (tabKey: string): void => {
    if (getTabs(currentSite()?.zdid ?? 0).some(({ key }) => key === tabKey)) this.setStateSafely({ tabKey });
  };

  override render() {
    const site = currentSite();
    if (!site) return <LoadingScreen type="screen" />;
    const tabs = getTabs(site.zdid);
    const tabIndex = Math.max(
      0,
      tabs.findIndex(({ key }) => key === this.state.tabKey),
    );
    const showTab = (index: number): void => this.changeTab(tabs[index]?.key ?? ShopType.all);
    return (
      <Screen>
        <TabSet key={site.zdid} tabs={tabs} index={tabIndex} onChange={showTab}>
          <MarketHeader />
          <TabPages>
            {tabs.map(({ key }) => (
              <MarketShopList key={key} tabKey={key} site={site} />
            ))}
          </TabPages>
        </TabSet>
      </Screen>
    );
  }
}
