import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { FootButton } from '@/components/form/FootButton';
import { CommonHeader } from '@/components/page/CommonHeader';
import { Placeholder } from '@/components/page/Placeholder';
import { Screen } from '@/components/page/Screen';
import { WaitingRows } from '@/components/skeleton/WaitingRows';
import * as Theme from '@/components/theme/Theme';
import type { NewsShop } from '@/framework/api/records/post';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Resource } from '@/parts/loading/Resource';
import { checkDisabled } from '@/parts/posts/posting';
import { loadNewsShops } from '@/utils/user/ownShops';
import { NewsShopRow } from './NewsShopRow';

interface State {
  /** The selected stall; 0 if there is none. */
  sid: number;
}

/** Chooses the stall that posts. */
@Store.connect(STATEKEYS.NEWS_SHOP_LIST)
export default class NewsSelectShopScreen extends SafeStateScreen<ScreenProps<'ROUTES_NEWS_SELECT_SHOP'>, State> {
  override state: State = { sid: 0 };

  private loading = new Resource(() => loadNewsShops(), { failureWords: '获取店铺列表失败' });

  override componentDidMount(): void {
    this.connect(this.loading);
  }

  private get shops(): readonly NewsShop[] {
    return Store.get(STATEKEYS.NEWS_SHOP_LIST) || [];
  }

  /** The counts may have changed since it was chosen. */
  private get chosen(): NewsShop | undefined {
    return this.shops.find((shop) => shop.sid === this.state.sid && !checkDisabled(shop));
  }

  private choose = ({ sid }: NewsShop): void => this.setStateSafely({ sid: sid === this.state.sid ? 0 : sid });

  private chooseGoods = (): void => {
    if (this.chosen) Navigator.to('ROUTES_NEWS_SELECT_GOOD', { sid: this.chosen.sid });
  };

  private renderShops(): ReactNode {
    const { isLoading, failure } = this.loading.view;
    if (this.shops.length === 0 && isLoading) return <WaitingRows height={76} lines={[40, 70]} style={styles.shapes} />;
    if (this.shops.length === 0 && failure)
      return <Placeholder errorCode={failure.code} buttonOnPress={this.loading.reload} style={styles.wait} />;
    return this.shops.map((shop) => (
      <NewsShopRow
        key={shop.sid}
        shop={shop}
        checked={shop.sid === this.chosen?.sid}
        disabled={checkDisabled(shop)}
        onChange={this.choose}
      />
    ));
  }

  override render() {
    return (
      <Screen style={styles.page}>
        <CommonHeader untransparent />
        <ScrollView style={styles.page}>
          <View style={styles.intro}>
            <Text role="heading" style={styles.title}>
              选择店铺
            </Text>
            <Text style={styles.hint}>
              选择<Text style={styles.steps}> 店铺-商品 </Text>来发布分销圈
            </Text>
          </View>
          {this.renderShops()}
        </ScrollView>
        <FootButton text="下一步" disabled={!this.chosen} onPress={this.chooseGoods} />
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  page: { flex: 1, backgroundColor: Theme.color_background },
  intro: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: 10 },
  title: { fontSize: 22, lineHeight: 30, fontWeight: '700', color: Theme.color_theme_darker },
  hint: { marginTop: 6, fontSize: 14, lineHeight: 20, color: Theme.color_default_font },
  steps: { color: Theme.color_base_ },
  wait: { minHeight: 300 },
  /** Leaves the checkbox's space free, as in the loaded rows. */
  shapes: { paddingLeft: 34 },
});
