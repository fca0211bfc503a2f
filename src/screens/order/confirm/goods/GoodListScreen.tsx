import { FlashList } from '@shopify/flash-list';
import { useCallback, useState, useSyncExternalStore } from 'react';
import { View } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { useSafeRows } from '@/components/list/useSafeRows';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import type { ConfirmGoods } from '@/framework/api/records/cart';
import { ECreateOrderGoodsTag } from '@/framework/config/enums/goods';
import { Navigator } from '@/framework/navigation/Navigator';
import type { OrderedLines } from '@/screens/order/routes';
import { checkIsQualityCheckedGoods } from '@/utils/order/orderTags';
import { readReturnRates } from '../card/returnTerms';
import { GoodListItem } from './GoodListItem';
import { TagAllFooter } from './TagAllFooter';

const { CheckQuality } = ECreateOrderGoodsTag;

const GoodList = ({ order, showQualityCheck }: { order: OrderedLines; showQualityCheck: boolean }) => {
  const lines = useSyncExternalStore(order.subscribe, order.getLines);
  const [returnRates] = useState(readReturnRates);
  // Stable, so that a tick redraws only one row.
  const toggle = useCallback(
    (item: ConfirmGoods) => order.tag(CheckQuality, !checkIsQualityCheckedGoods(item), (line) => line === item),
    [order],
  );
  const renderLine = ({ item }: { item: ConfirmGoods }) => (
    <GoodListItem item={item} returnRates={returnRates} onCheckChange={showQualityCheck ? toggle : undefined} />
  );
  return (
    <>
      <View style={styles.list}>
        <FlashList
          data={lines}
          renderItem={useSafeRows(renderLine, true)}
          keyExtractor={(_line, index) => `GoodInfo_${index}`}
        />
      </View>
      {showQualityCheck && (
        <View style={styles.foot}>
          <TagAllFooter
            order={order}
            tag={CheckQuality}
            label={() => '全选'}
            confirmText={(count) => `需要质检(${count})`}
            onConfirm={() => Navigator.back()}
          />
        </View>
      )}
    </>
  );
};

/** Every line of the order that is being placed. */
export default class GoodListScreen extends SafeStateScreen<ScreenProps<'ROUTES_ORDER_CONFIRM_GOOD_LIST'>> {
  override render() {
    const { order, showQualityCheck = false } = this.navigationParams;
    return (
      <Screen headerTitle="商品清单">{order && <GoodList order={order} showQualityCheck={showQualityCheck} />}</Screen>
    );
  }
}

const styles = Theme.createStyle({
  list: { flex: 1 },
  foot: { paddingBottom: Theme.IPHONE_X_LANDSCOPE, backgroundColor: Theme.color_background },
});
