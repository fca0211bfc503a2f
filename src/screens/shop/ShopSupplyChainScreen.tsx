import { createRef } from 'react';
import { Image, Keyboard, Pressable, View } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { lightMenuHeader } from '@/components/header/menuHeader';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import supply_chain_title from '@/components/vosk-img/supply_chain_title.png';
import supply_chain_top from '@/components/vosk-img/supply_chain_top.png';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { currentSite } from '@/utils/market/currentSite';
import { checkLogin } from '@/utils/user/checkLogin';
import { updateUserCount } from '@/utils/user/updateUserCount';
import { GROUND_HEIGHT, SEARCH_HEIGHT, TOP_BAR } from './supply/sizes';
import { SupplyChainGoodsList } from './supply/SupplyChainGoodsList';
import { SupplyChainSearchBar } from './supply/SupplyChainSearchBar';

/** The goods that manufacturers sell directly. */
@Store.connect(STATEKEYS.SITE_CURRENT_SITE)
export default class ShopSupplyChainScreen extends SafeStateScreen<
  ScreenProps<'ROUTES_SHOP_SUPPLY_CHAIN'>,
  { isTyping: boolean }
> {
  override state = { isTyping: false };

  private goods = createRef<SupplyChainGoodsList>();

  /** The hearts show what the phone knows of the user's follows, which may have been made elsewhere. */
  override async componentDidMount(): Promise<void> {
    if (await checkLogin()) await updateUserCount();
  }

  override render() {
    const zdid = currentSite();
    return (
      <Screen
        responsive
        targetStateKey={STATEKEYS.ITEMS_LIST_ACTIVE_ITEM}
        barStyle="light-content"
        headerTransparent
        headerProps={header}
      >
        <Image source={supply_chain_top} aria-hidden style={styles.ground} />
        <View key={zdid} style={styles.content}>
          <SupplyChainSearchBar
            onChange={(keyword) => this.goods.current?.search(keyword)}
            onFocus={() => this.setStateSafely({ isTyping: true })}
            onBlur={() => this.setStateSafely({ isTyping: false })}
          />
          <SupplyChainGoodsList ref={this.goods} zdid={zdid} />
          {this.state.isTyping && (
            <Pressable accessible={false} tabIndex={-1} onPress={Keyboard.dismiss} style={styles.mask} />
          )}
        </View>
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  ground: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: Theme.SCREEN_WIDTH,
    height: GROUND_HEIGHT,
    backgroundColor: Theme.color_theme_darker,
  },
  content: { flex: 1, paddingTop: TOP_BAR },
  title: { height: 44, alignItems: 'center', justifyContent: 'center' },
  titlePicture: { width: (Theme.SCREEN_WIDTH * 295) / 375, height: (Theme.SCREEN_WIDTH * 36) / 375 },
  mask: {
    position: 'absolute',
    top: TOP_BAR + SEARCH_HEIGHT,
    left: 0,
    right: 0,
    bottom: 0,
    backgroundColor: 'rgba(0, 0, 0, 0.54)',
  },
});

const header = {
  pageName: '源头供应链',
  titleComponent: (
    <View style={styles.title}>
      <Image source={supply_chain_title} resizeMode="contain" aria-hidden style={styles.titlePicture} />
    </View>
  ),
  ...lightMenuHeader,
};
