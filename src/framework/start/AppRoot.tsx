import { Component, type ReactNode } from 'react';
import { Platform } from 'react-native';
import { SafeAreaProvider, initialWindowMetrics } from 'react-native-safe-area-context';
import { afterInteractions } from '@/components/base/afterInteractions';
import { loadIconFont } from '@/components/icon/iconFont';
import { Root } from '@/components/overlay/Root';
import * as Theme from '@/components/theme/Theme';
import { GestureRoot } from '@/platform/gestures';
import { splash } from '@/platform/splash';
import { imageCache } from '@/platform/imageCache';
import { videoCache } from '@/platform/videoCache';
import { reload } from '@/utils/appState/AppState';
import { initChatSDK } from '@/utils/im/initChatSDK';
import { settings } from '../config/settings';
import { initConnectivityInfo } from '../api/Network';
import { UserContextProvider } from '../session/UserContext';
import { Store } from '../store/Store';
import { STATEKEYS } from '../store/stateKeys';
import { AppFrame } from './AppFrame';
import { createApp } from './createApp';
import { Loader } from './Loader';
import { applyCachedConfig } from './main/cachedStart';
import { isNeedShowPrivacyNotice } from './privacy/isNeedShowPrivacyNotice';
import { showFirstStart } from './showFirstStart';
import { readSessionEarly, startApiClient } from './startApiClient';
import { tabsReady } from './tabsReady';
import { applySandboxState } from './applySandboxState';

interface State {
  gwInited: boolean;
  isGuidanceShow: boolean;
}

/**
 * Android may start the app before its window is laid out: then nothing renders until the provider has measured it. In
 * the browser nothing covers the page.
 */
const metrics =
  Platform.OS === 'web'
    ? {
        frame: { x: 0, y: 0, width: Theme.SCREEN_WIDTH, height: Theme.SCREEN_HEIGHT },
        insets: { top: 0, bottom: 0, left: 0, right: 0 },
      }
    : initialWindowMetrics;

let resolvePersistedState: () => void;
const persistedState = new Promise<void>((resolve) => {
  resolvePersistedState = resolve;
});

/** Waits for the persisted state and the privacy notice, starts the services, then opens the stack. */
export class AppRoot extends Component<object, State> {
  static persistRehydrationCompleted: (() => void)[] = [];

  static persistCompleted(): void {
    resolvePersistedState();
  }

  override state: State = { gwInited: false, isGuidanceShow: true };
  private app?: ReactNode;
  private resolveDrawn?: () => void;
  /** Overlays can't be shown before. */
  private drawn = new Promise<void>((resolve) => {
    this.resolveDrawn = resolve;
  });

  override componentDidMount(): void {
    void this.showPrivacyNotificationAndInit();
  }

  showPrivacyNotificationAndInit = async (): Promise<void> => {
    const icons = loadIconFont();
    readSessionEarly();
    await Promise.all([persistedState, this.drawn]);
    if (isNeedShowPrivacyNotice()) {
      // The first start shows no icons, so their font can load while people read.
      await showFirstStart(() => this.enter(true));
    } else {
      await icons;
      splash.hide();
      // The spinner is painted before the heavier work begins.
      await afterInteractions();
      this.enter(false);
    }
  };

  private enter(isPastGuide: boolean): void {
    Store.update(STATEKEYS.TEMP_PASS_BY_GUIDANCE_NOTICE, isPastGuide);
    void this.init();
  }

  init = async (): Promise<void> => {
    applyCachedConfig();
    this.app = createApp();
    this.setState({ isGuidanceShow: false });
    for (const run of AppRoot.persistRehydrationCompleted) run();
    await this.initGateway();
    await tabsReady;
    await afterInteractions();
    initConnectivityInfo(reload);
    imageCache.limit();
    void videoCache.limit();
    this.initIM();
    this.initWechat().catch((error: unknown) => console.log(error));
  };

  initGateway = async (): Promise<void> => {
    try {
      await startApiClient();
      await applySandboxState();
    } catch (error) {
      console.log('... error ', error);
    }
    this.setState({ gwInited: true });
  };

  /** Nothing waits for the chat. If it fails to start, its own screens show the error. */
  initIM = (): void => {
    initChatSDK().catch((error: unknown) => console.log(error));
  };

  initWechat = async (): Promise<void> => {
    const { WechatLib } = await import('@/utils/outsideFirms');
    await WechatLib.registerApp(settings.wechatAppId, settings.universalLink);
  };

  override render() {
    const { gwInited, isGuidanceShow } = this.state;
    const isReady = gwInited && !isGuidanceShow;
    return (
      <GestureRoot style={styles.window}>
        <SafeAreaProvider initialMetrics={metrics}>
          <AppFrame onDrawn={this.resolveDrawn}>
            <UserContextProvider>
              <Root>{isReady ? this.app : <Loader />}</Root>
            </UserContextProvider>
          </AppFrame>
        </SafeAreaProvider>
      </GestureRoot>
    );
  }
}

const styles = Theme.createStyle({
  window: { flex: 1, backgroundColor: Theme.color_background_gray },
});
