import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import layout from '@/utils/item/GoodsCardLayout';
import { ensureLogin } from '@/utils/user/ensureLogin';
import type { GoodsItem } from '../GoodsItem';
import { PriceFigure } from '../PriceFigure';
import { priceText } from '../priceText';
import { discountsOf } from './cardMarks';
import { DARK_PRICE, type CardTheme } from './cardTheme';

interface Props {
  data: GoodsItem;
  theme: CardTheme;
  showOriginalPrice?: boolean;
}

/** Shown instead of the price on sites that show prices only to signed-in users. */
export const LoginForPrice = ({ theme }: Pick<Props, 'theme'>) => (
  <PressArea hitSlop={{ top: 10, bottom: 10, left: 8, right: 8 }} onPress={() => ensureLogin()}>
    <Text style={[layout.priceLogin, styles.login, theme === 'dark' && styles.dark]}>登录查看价格</Text>
  </PressArea>
);

export const CardPrice = ({ data, theme, showOriginalPrice }: Props) => {
  const dark = theme === 'dark' && styles.dark;
  return (
    // The card beneath takes the press.
    <View pointerEvents="none" style={styles.row}>
      <PriceFigure price={data.item_price_pifa} style={dark} />
      {!Theme.isEnlarged && (
        <View style={styles.notes}>
          {showOriginalPrice && (
            <Text style={[layout.priceRetail, styles.former, dark]}>¥{priceText(data.item_price)}</Text>
          )}
          {discountsOf(data).map((discount) => (
            <Text key={discount} style={[layout.discountTag, dark]}>
              {discount}
            </Text>
          ))}
        </View>
      )}
    </View>
  );
};

const styles = Theme.createStyle({
  // Extends under the press area of the card's button, up to its circle.
  row: { flex: 1, marginRight: -14, flexDirection: 'row', alignItems: 'center' },
  // One line beside the price. Notes that don't fit wrap into the hidden next line.
  notes: { flex: 1, maxHeight: 15, marginLeft: 4, flexDirection: 'row', flexWrap: 'wrap', gap: 2, overflow: 'hidden' },
  former: { lineHeight: 14 },
  login: { fontSize: 13, lineHeight: 24 },
  dark: { color: DARK_PRICE, borderColor: DARK_PRICE },
});
