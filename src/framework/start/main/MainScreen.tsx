import { View } from 'react-native';
import { afterInteractions } from '@/components/base/afterInteractions';
import { SafeStateScreen } from '@/components/base/SafeStateScreen';
import { FullScreenAdvert } from '@/components/guide/FullScreenAdvert';
import { prefetchAdvert } from '@/components/guide/prefetchAdvert';
import { LoadingScreen } from '@/components/page/LoadingScreen';
import * as Theme from '@/components/theme/Theme';
import { deviceInfo } from '@/platform/device';
import { hidden } from '@/platform/hidden';
import { getMobileAdvert } from '@/utils/advert/getMobileAdvert';
import { onAdPress } from '@/utils/advert/onAdPress';
import { delayPromise } from '@/utils/common/delayPromise';
import { keepAsking } from '@/utils/common/keepAsking';
import type { Advert } from '@/framework/api/records/advert';
import { getAppCofigSync, loadAppConfig } from '@/framework/config/appConfig';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import {
  clearCachedStart,
  cacheAdvert,
  cacheConfig,
  getCachedAdvert,
  getCachedConfig,
  setPinning,
} from './cachedStart';
import { tabsReady } from '../tabsReady';
import { MainScreenContent } from './MainScreenContent';

interface State {
  showAdvert: boolean;
  loading: boolean;
  areTabsReady: boolean;
  adPromote: Advert[];
}

/**
 * Milliseconds to wait for the configuration and the advert on a bad network. A later configuration is still applied, a
 * later advert isn't shown.
 */
const MAX_WAIT = 1500;

/** Never resolves if there is an update: the app stays on this screen, below the dialog. */
const forceUpdate = async (desc: string): Promise<unknown> => {
  const { checkUpdate } = await import('@/components/update/checkUpdate');
  return checkUpdate({ forceUpdate: true, title: '', desc });
};

/**
 * The lowest screen: loads the remote configuration and the launch advert, then shows the tabs, which are mounted below
 * the advert. Later starts begin with the cached answers of the previous one.
 */
export class MainScreen extends SafeStateScreen<object, State> {
  /** With the cached answers of the last start, the tabs are shown without waiting for the platform. */
  private cachedConfig = getCachedConfig();
  private cachedAdvert = getCachedAdvert();
  private advertForNextStart?: { zdid: number; advert?: Advert };

  override state: State = {
    showAdvert: !Store.get(STATEKEYS.TEMP_PASS_BY_GUIDANCE_NOTICE),
    loading: !this.cachedConfig,
    areTabsReady: false,
    adPromote: this.cachedConfig && this.cachedAdvert ? [this.cachedAdvert] : [],
  };

  private forcedUpdate?: Promise<unknown>;

  override componentDidMount(): void {
    void this.init();
  }

  init = async (): Promise<void> => {
    const { cachedConfig } = this;
    if (cachedConfig) await this.showTabs();
    // In parallel: on a slow network each answer takes a second.
    const adverts = this.initAdverts().catch((reason: unknown) => console.log('启动广告读取失败', reason));
    const steps = Promise.all([keepAsking('远程配置', this.initAppConfig), adverts]);
    if (!cachedConfig) {
      await Promise.race([steps, delayPromise(MAX_WAIT)]);
      await this.forcedUpdate;
      await this.showTabs();
    }
    await this.initUniqueId();
    await steps;
    if (this.advertForNextStart) await cacheAdvert(this.advertForNextStart.zdid, this.advertForNextStart.advert);
  };

  /** Resolves when the tabs are painted, or the advert and then the tabs. */
  private showTabs = async (): Promise<void> => {
    this.setStateSafely({ loading: false });
    await afterInteractions();
    this.setStateSafely({ areTabsReady: true });
    await afterInteractions();
  };

  initAppConfig = async (): Promise<void> => {
    // If it can't be loaded, the last known configuration applies.
    const config = await loadAppConfig().finally(() => setPinning(getAppCofigSync()));
    const { updateVersion, updateContent: desc = '' } = config;
    if (updateVersion) {
      // Clears the cache if an update is required: the next start must check again before it shows anything.
      clearCachedStart();
      this.forcedUpdate = forceUpdate(desc).catch((error: unknown) => console.log('更新检查失败', error));
      await this.forcedUpdate;
    }
    cacheConfig(config);
  };

  initAdverts = async (): Promise<void> => {
    const zdid = Store.get(STATEKEYS.SITE_CURRENT_SITE)?.zdid;
    if (!zdid) throw new Error('未识别站点');
    const query = { title: 'start.up', site_id: zdid, page_type: 'app', pageSize: 999, shuffle: true } as const;
    const adverts = await getMobileAdvert(query);
    if (!adverts) return;
    const [advert] = adverts.items ?? [];
    this.advertForNextStart = { zdid, advert };
    if (!advert || !this.state.loading || !(await prefetchAdvert(advert))) return;
    if (this.state.loading) this.setStateSafely({ adPromote: [advert] });
  };

  initUniqueId = async (): Promise<void> => {
    try {
      const id = await deviceInfo.getUniqueId();
      if (id) Store.update(STATEKEYS.UNIQUE_ID, id);
    } catch {
      if (!Store.get(STATEKEYS.UNIQUE_ID)) Store.update(STATEKEYS.UNIQUE_ID, 'unknow');
    }
  };

  /** The advert's target opens after the tabs, which are mounted below it. */
  private openAdvert = async (advert: Advert): Promise<void> => {
    await tabsReady;
    await afterInteractions();
    onAdPress(advert);
  };

  handleClose = (): void => this.setStateSafely({ showAdvert: false });

  override render() {
    const { loading, areTabsReady, showAdvert, adPromote } = this.state;
    if (loading) return <LoadingScreen type="screen" forceNormalLoading style={styles.page} />;
    const hasAdvert = showAdvert && adPromote.length > 0;
    return (
      <View style={styles.page}>
        <View {...hidden(hasAdvert)} style={styles.page}>
          {(areTabsReady || !hasAdvert) && <MainScreenContent isCovered={hasAdvert} />}
        </View>
        {hasAdvert && <FullScreenAdvert adPromote={adPromote} onClose={this.handleClose} onPress={this.openAdvert} />}
      </View>
    );
  }
}

const styles = Theme.createStyle({
  page: { flex: 1, backgroundColor: Theme.color_background },
});
