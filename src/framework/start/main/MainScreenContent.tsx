import { createBottomTabNavigator, type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { Component } from 'react';
import { afterInteractions } from '@/components/base/afterInteractions';
import { BottomTabBar } from '@/components/tabbar/BottomTabBar';
import { BottomTabBarLayoutProvider } from '@/components/tabbar/BottomTabBarLayoutContext';
import { Measures, useMeasures } from '@/components/theme/Measures';
import * as Theme from '@/components/theme/Theme';
import * as AppState from '@/utils/appState/AppState';
import { initUrlListener, keepNewestLink, removeUrlListener } from '@/utils/links/urlListener';
import { Navigator } from '@/framework/navigation/Navigator';
import { Request } from '@/framework/session/Request';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { ScreenErrorBoundary } from '../ScreenErrorBoundary';
import { markTabsReady } from '../tabsReady';
import { preloadNext } from './preloadNext';
import { keepReportingPayments } from '@/utils/payment/reportPayments';
import { reloadOnReturn } from './reloadOnReturn';
import { RouteIndexMap, routeConfigs, type MainTab } from './tabs';

const Tab = createBottomTabNavigator();

const withErrorBoundary = (Screen: MainTab['screen']) => {
  const GuardedTab = (props: object) => {
    useMeasures();
    return (
      <ScreenErrorBoundary>
        <Screen {...props} />
      </ScreenErrorBoundary>
    );
  };
  return GuardedTab;
};

const guardedTabs = routeConfigs.map(({ name, screen }) => ({
  name,
  options: screen.navigationOptions,
  component: withErrorBoundary(screen),
}));

/** If the app was closed while an order was being sent, the buyer is informed about that first. */
const hasUnpaidOrder = async (): Promise<boolean> => {
  const { resumePlacing } = await import('@/utils/order/placing/resumePlacing');
  try {
    return (await resumePlacing()).some(({ isUnpaid }) => isUnpaid);
  } catch (error) {
    console.log('订单结果读取失败', error);
    return false;
  }
};

interface Props {
  /** The launch advert still covers the tabs. */
  isCovered: boolean;
}

/** The five tabs. */
@Store.pureRender()
export class MainScreenContent extends Component<Props> {
  static override contextType = Measures;

  private unsubscribes: (() => void)[] = [];

  override componentDidMount(): void {
    markTabsReady();
    if (this.props.isCovered) keepNewestLink();
    else void this.startServices();
  }

  override componentDidUpdate({ isCovered }: Props): void {
    if (isCovered && !this.props.isCovered) void this.startServices();
  }

  private startServices = async (): Promise<void> => {
    initUrlListener();
    this.unsubscribes = [AppState.init(), reloadOnReturn(), keepReportingPayments()];
    await afterInteractions();
    preloadNext();
    if (await hasUnpaidOrder()) return;
    const { showStartUpPopups } = await import('@/parts/guidance/showStartUpPopups');
    await showStartUpPopups();
  };

  override componentWillUnmount(): void {
    removeUrlListener();
    this.unsubscribes.forEach((stop) => stop());
  }

  private onTabStateChange = ({ index }: { index: number }): void => {
    // The opened tab requests a login itself if it needs one, and may have done so already when the bar renders again.
    if (index !== Navigator.currentTabState && Request.iSession) Request.iSession.isLoginRequested = false;
    Navigator.currentTabState = index;
    // Not while the bar is rendering.
    setTimeout(() => Store.update(STATEKEYS.NAV_ACTIVATED, RouteIndexMap[index]), 0);
  };

  private renderTabBar = (props: BottomTabBarProps) => {
    const activated = RouteIndexMap[props.state.index];
    if (activated !== Store.get(STATEKEYS.NAV_ACTIVATED)) this.onTabStateChange(props.state);
    return (
      <BottomTabBar
        {...props}
        style={styles.bar}
        activeTintColor={Theme.color_theme}
        inactiveTintColor={Theme.color_theme_base}
      />
    );
  };

  override render() {
    return (
      <BottomTabBarLayoutProvider>
        <Tab.Navigator
          initialRouteName="Home"
          backBehavior="history"
          tabBar={this.renderTabBar}
          screenOptions={options}
        >
          {guardedTabs.map((tab) => (
            <Tab.Screen key={tab.name} {...tab} />
          ))}
        </Tab.Navigator>
      </BottomTabBarLayoutProvider>
    );
  }
}

const options = {
  headerShown: false,
  tabBarActiveTintColor: Theme.color_theme,
  tabBarInactiveTintColor: Theme.color_theme_base,
};

const styles = Theme.createStyle({
  bar: { backgroundColor: Theme.color_background },
});
