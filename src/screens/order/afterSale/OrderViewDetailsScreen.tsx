import { ScrollView } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import { OrderGoodsRow } from '@/parts/order/OrderGoodsRow';

/** These rows don't change: whoever cancels some of them returns to the refund or return itself. */
const closeBefore = (act?: () => unknown): (() => Promise<void>) | undefined =>
  act &&
  (async () => {
    Navigator.makeRoom();
    await Navigator.checkTransition();
    await act();
  });

/** All goods of a refund or return. */
export default class OrderViewDetailsScreen extends SafeStateScreen<ScreenProps<'ROUTES_ORDER_VIEW_DETAILS'>> {
  override render() {
    const { title, details = [], remarkAlertBtns } = this.navigationParams;
    return (
      <Screen headerTitle={title}>
        <ScrollView showsVerticalScrollIndicator={false}>
          {details.map((group) => (
            <OrderGoodsRow
              key={group.sku}
              group={group}
              remarkAlertBtns={remarkAlertBtns?.(group).map(({ text, onPress }) => ({
                text,
                onPress: closeBefore(onPress),
              }))}
              style={styles.row}
            />
          ))}
        </ScrollView>
      </Screen>
    );
  }
}

const styles = Theme.createStyle({ row: { ...Theme.borderStyle.border_bottom_shallow, paddingHorizontal: 16 } });
