import { Image, View } from 'react-native';
import { SafeStateScreen } from '../../components/base/SafeStateScreen';
import { ExtraButton } from '../../components/header/ExtraButton';
import { Screen } from '../../components/page/Screen';
import * as Theme from '../../components/theme/Theme';
import supply_chain_title from '../../components/vosk-img/supply_chain_title.png';
import supply_chain_top from '../../components/vosk-img/supply_chain_top.png';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { Store } from '../../framework/store/Store';
import { BackButton } from './home/HeaderButtons';
import { SupplyChainGoodsList } from './supply/SupplyChainGoodsList';
import { SupplyChainSearchBar } from './supply/SupplyChainSearchBar';

const DEFAULT_SITE = 42;

/** The source factories of the site and what they sell. */
@Store.connect(STATEKEYS.SITE_CURRENT_SITE)
export default class ShopSupplyChainScreen extends SafeStateScreen<object, { keyword: string }> {
  override state = { keyword: '' };

  override render() {
    const zdid = Store.get(STATEKEYS.SITE_CURRENT_SITE)?.zdid ?? DEFAULT_SITE;
    return (
      <Screen barStyle="light-content" responsive targetStateKey={STATEKEYS.ITEMS_LIST_ACTIVE_ITEM} style={styles.page}>
        <Image source={supply_chain_top} style={styles.ground} />
        <View style={styles.header}>
          <BackButton color={Theme.color_background} />
          <Image source={supply_chain_title} resizeMode="contain" aria-label="源头供应链" style={styles.title} />
          <ExtraButton type="more" iconColor={Theme.color_background} />
        </View>
        <SupplyChainSearchBar onChange={(keyword) => this.setStateSafely({ keyword })} />
        <SupplyChainGoodsList key={zdid} zdid={zdid} keyword={this.state.keyword} />
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  page: { backgroundColor: '#1D2029' },
  ground: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: Theme.SCREEN_WIDTH,
    height: (Theme.SCREEN_WIDTH * 780) / 1125,
  },
  header: {
    height: 44 + Theme.TOP_OFFSET,
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 8,
    paddingTop: Theme.TOP_OFFSET,
  },
  title: { flex: 1, height: 34 },
});
