import { Text, View } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { PressArea } from '@/components/form/PressArea';
import { lightMenuHeader } from '@/components/header/menuHeader';
import { Placeholder } from '@/components/page/Placeholder';
import { Screen } from '@/components/page/Screen';
import { HeaderTabs } from '@/components/tabs/HeaderTabs';
import { TabPages } from '@/components/tabs/TabPages';
import { TabSet } from '@/components/tabs/TabSet';
import * as Theme from '@/components/theme/Theme';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { currentSite } from '@/utils/market/currentSite';
import { openCSQQ } from '@/utils/user/openCSQQ';
import { FlagshipIntroTab } from './flagship/FlagshipIntroTab';
import { FlagshipTab } from './flagship/FlagshipTab';
import { isFlagshipSite } from './flagship/hotCategories';
import { flagshipGoodsKind, flagshipStallsKind } from './flagship/hubKinds';
import { TOP_BAR } from './flagship/sizes';

const tabs = [
  { key: 'goods', label: '宝贝' },
  { key: 'shop', label: '档口' },
  { key: 'introduction', label: '介绍' },
];

/** Only owners of stalls that aren't flagship stalls see the invitation. */
const isInvited = (): boolean => {
  const stall = Store.get(STATEKEYS.USER_SHOP_INFO);
  return Boolean(stall?.sid && !stall.is_flagship);
};

/** The flagship stalls of the current site and their goods. */
@Store.connect(STATEKEYS.SITE_CURRENT_SITE)
export default class ShopFlagshipScreen extends SafeStateScreen<ScreenProps<'ROUTES_SHOP_FLAGSHIP'>> {
  private isInvited = isInvited();

  private renderEmpty() {
    const { zd_name = '广州' } = Store.get(STATEKEYS.SITE_CURRENT_SITE) ?? {};
    return (
      <View style={styles.nothing}>
        <Placeholder type="shop" title={`${zd_name}站暂无旗舰店入驻`} style={styles.placeholder} />
      </View>
    );
  }

  override render() {
    const zdid = currentSite();
    const hasStalls = isFlagshipSite(zdid);
    return (
      <TabSet tabs={tabs}>
        <Screen
          responsive
          targetStateKey={STATEKEYS.ITEMS_LIST_ACTIVE_ITEM}
          barStyle="light-content"
          headerTransparent
          headerProps={{
            pageName: '旗舰店',
            titleComponent: <HeaderTabs tabWidth={66} />,
            ...lightMenuHeader,
          }}
        >
          <TabPages key={zdid}>
            {hasStalls ? <FlagshipTab zdid={zdid} kind={flagshipGoodsKind(zdid)} /> : this.renderEmpty()}
            {hasStalls ? <FlagshipTab zdid={zdid} kind={flagshipStallsKind(zdid)} /> : this.renderEmpty()}
            <FlagshipIntroTab />
          </TabPages>
          {this.isInvited && (
            <PressArea
              pressedOpacity={Theme.press.pill}
              pressedScale={Theme.press.pillScale}
              onPress={openCSQQ}
              style={styles.invitation}
            >
              <Text style={styles.invitationText}>入驻旗舰店</Text>
            </PressArea>
          )}
        </Screen>
      </TabSet>
    );
  }
}

const styles = Theme.createStyle({
  nothing: { flex: 1, borderTopWidth: TOP_BAR, borderTopColor: Theme.companions.wine },
  placeholder: { flex: 0, marginTop: 100 },
  invitation: {
    position: 'absolute',
    bottom: 8 + Theme.BOTTOM_OFFSET,
    left: '20%',
    width: '60%',
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: Theme.color_theme,
  },
  invitationText: { fontSize: 18, lineHeight: 24, fontWeight: '700', color: Theme.color_background },
});
