import { FlashList } from '@shopify/flash-list';
import { SafeStateScreen, type ScreenProps } from '../../components/base/SafeStateScreen';
import { Screen } from '../../components/page/Screen';
import * as Theme from '../../components/theme/Theme';
import type { AfterSaleGroup } from '../../framework/navigation/ScreenParams';
import { OrderGoodsRow } from '../../parts/order/OrderGoodsRow';

/** All goods of a refund or return whose own page shows only the first ones. */
export default class OrderViewDetailsScreen extends SafeStateScreen<ScreenProps<'ROUTES_ORDER_VIEW_DETAILS'>> {
  private renderGroup = ({ item }: { item: AfterSaleGroup }) => {
    const { remarkAlertBtns } = this.navigationParams;
    const { image, snapshotName, size, color, price, realPrice, ids, count, statusText, remark } = item;
    return (
      <OrderGoodsRow
        img={image}
        title={snapshotName}
        price={realPrice || price}
        total={ids.length}
        {...{ size, color, count, statusText, remark }}
        remarkAlertBtns={typeof remarkAlertBtns === 'function' ? remarkAlertBtns(item) : remarkAlertBtns}
        style={styles.row}
      />
    );
  };

  override render() {
    const { title = '', details = [] } = this.navigationParams;
    return (
      <Screen headerTitle={title}>
        <FlashList data={details} keyExtractor={({ sku }) => sku} renderItem={this.renderGroup} />
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  row: {
    paddingHorizontal: 12,
    borderBottomWidth: 0.5,
    borderBottomColor: Theme.color_line,
    backgroundColor: Theme.color_background,
  },
});
