import { Text, View, type Animated } from 'react-native';
import { SafeStateScreen } from '../../components/base/SafeStateScreen';
import { PressArea } from '../../components/form/PressArea';
import { ExtraButton } from '../../components/header/ExtraButton';
import { Placeholder } from '../../components/page/Placeholder';
import { Screen } from '../../components/page/Screen';
import { ScrollTabs } from '../../components/tabs/ScrollTabs';
import { ScrollTabsNav } from '../../components/tabs/ScrollTabsNav';
import * as Theme from '../../components/theme/Theme';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { Store } from '../../framework/store/Store';
import { loginStat } from '../../utils/user/loginStat';
import { openCSQQ } from '../../utils/user/openCSQQ';
import { FlagshipGoodsTab } from './flagship/FlagshipGoodsTab';
import { FlagshipIntroTab } from './flagship/FlagshipIntroTab';
import { FlagshipShopTab } from './flagship/FlagshipShopTab';
import { FLAGSHIP_HOT_CATEGORIES } from './flagship/hotCategories';
import { TOP_ROW } from './flagship/sizes';
import { BackButton } from './home/HeaderButtons';

interface State {
  tabIndex: number;
  pageX?: Animated.Value;
}

const tabs = [
  { key: 'goods', label: '宝贝' },
  { key: 'shop', label: '档口' },
  { key: 'introduction', label: '介绍' },
];

/** Owners of other stalls may want to become one. */
const canJoin = (): boolean => {
  const stall = Store.get(STATEKEYS.USER_SHOP_INFO) as { sid?: number; is_flagship?: unknown } | undefined;
  return loginStat() && Boolean(stall?.sid) && !Number(stall?.is_flagship);
};

/** The flagship stalls of the site and what they sell. */
@Store.connect(STATEKEYS.SITE_CURRENT_SITE)
export default class ShopFlagshipScreen extends SafeStateScreen<object, State> {
  override state: State = { tabIndex: 0 };

  private isJoinOffered = canJoin();

  private showTab = (tabIndex: number): void => this.setStateSafely({ tabIndex });

  private renderLists() {
    const { tabIndex } = this.state;
    const { zdid, zd_name } = Store.get(STATEKEYS.SITE_CURRENT_SITE) ?? { zdid: 42, zd_name: '广州' };
    if (FLAGSHIP_HOT_CATEGORIES[zdid]) {
      return [
        <FlagshipGoodsTab key={`goods ${zdid}`} zdid={zdid} isActive={tabIndex === 0} />,
        <FlagshipShopTab key={`stalls ${zdid}`} zdid={zdid} isActive={tabIndex === 1} />,
      ];
    }
    return ['goods', 'stalls'].map((key) => (
      <View key={key} style={styles.nothing}>
        <Placeholder type="shop" title={`${zd_name}站暂无旗舰店入驻`} />
      </View>
    ));
  }

  override render() {
    const { tabIndex, pageX } = this.state;
    return (
      <Screen barStyle="light-content" responsive targetStateKey={STATEKEYS.ITEMS_LIST_ACTIVE_ITEM}>
        <ScrollTabs
          tabIndex={tabIndex}
          onTabChanged={this.showTab}
          getPageX={(value) => this.setStateSafely({ pageX: value })}
        >
          {[...this.renderLists(), <FlagshipIntroTab key="introduction" />]}
        </ScrollTabs>
        <View style={styles.header}>
          <BackButton color={Theme.color_background} />
          <View style={styles.tabs}>
            <ScrollTabsNav
              tabList={tabs}
              pageX={pageX}
              onPress={this.showTab}
              contentContainerStyle={styles.row}
              itemStyle={styles.tab}
              itemTextStyle={styles.label}
              itemActiveTextStyle={styles.active}
              activeBarStyle={styles.underline}
            />
          </View>
          <ExtraButton type="more" iconColor={Theme.color_background} />
        </View>
        {this.isJoinOffered && (
          <PressArea onPress={openCSQQ} pressedOpacity={Theme.press.pill} style={styles.join}>
            <Text style={styles.joinText}>入驻旗舰店</Text>
          </PressArea>
        )}
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  nothing: { flex: 1, borderTopWidth: TOP_ROW, borderTopColor: '#B71A2F' },
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: TOP_ROW,
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: Theme.TOP_OFFSET,
    pointerEvents: 'box-none',
  },
  tabs: { flex: 1 },
  row: { minWidth: '100%', justifyContent: 'center' },
  tab: { height: 44, paddingHorizontal: 16 },
  label: { fontSize: 16, color: Theme.color_background },
  active: { fontWeight: '700', color: Theme.color_background },
  underline: { width: 24, height: 4, backgroundColor: Theme.color_background },
  join: {
    position: 'absolute',
    bottom: 8 + Theme.BOTTOM_OFFSET,
    alignSelf: 'center',
    width: '60%',
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: Theme.color_theme,
  },
  joinText: Theme.commonStyles.font_button_text_lg,
});
