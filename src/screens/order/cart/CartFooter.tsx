import { Image, View } from 'react-native';
import { CheckBox } from '@/components/form/CheckBox';
import * as Theme from '@/components/theme/Theme';
import daifa_free from '@/components/vosk-img/daifa_free.png';
import type { CartInfo, CartShop, StallDiscounts } from '@/framework/api/records/cart';
import { InvalidType } from '@/framework/config/enums/propTypes';
import { getSelectedOrders } from '@/utils/order/getSelectedOrders';
import { tickInvalid, tickValid } from './lines/cartLists';
import type { CartLines } from './lines/CartLines';
import { EditTools } from './parts/EditTools';
import { CheckoutTools } from './parts/CheckoutTools';

interface Props {
  shops: readonly CartShop[];
  invalidList: readonly CartInfo[];
  discounts?: StallDiscounts;
  isEditing: boolean;
  cart: CartLines;
  showDaifaFreeTip: boolean;
}

/** Ticks everything, and orders or deletes what is ticked. */
export const CartFooter = ({ shops, invalidList, discounts, isEditing, cart, showDaifaFreeTip }: Props) => {
  const { allChecked, amount, discount, checkedCount } = getSelectedOrders(shops, invalidList, discounts);

  const toggleCheckStatus = (): void => {
    tickValid(!allChecked);
    tickInvalid(!allChecked, ({ type }) => isEditing || type === InvalidType.outOfStock);
  };

  return (
    <View style={styles.bar}>
      {showDaifaFreeTip && <Image accessibilityLabel="代发免服务费" source={daifa_free} style={styles.freeTip} />}
      <CheckBox
        checked={allChecked}
        label="全选"
        hitSlop={{ top: 14, bottom: 14, left: 6, right: 6 }}
        onChange={toggleCheckStatus}
      />
      {isEditing ? (
        <EditTools shops={shops} invalidList={invalidList} cart={cart} />
      ) : (
        <CheckoutTools amount={amount} discount={discount} checkedCount={checkedCount} cart={cart} />
      )}
    </View>
  );
};

const styles = Theme.createStyle({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    minHeight: 48,
    paddingLeft: 6,
    borderTopWidth: 0.5,
    borderTopColor: Theme.color_line,
    backgroundColor: Theme.color_background,
  },
  freeTip: { position: 'absolute', top: -40, left: Theme.SCREEN_WIDTH - 120, width: 110, height: 41 },
});
