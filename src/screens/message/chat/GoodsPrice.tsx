import { Text } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import type { ChatGoods } from '@/utils/im/ChatMessage';
import { formatPrice } from '@/utils/common/formatPrice';

/** What the goods of a chat costs. */
export const GoodsPrice = ({ price }: { price: ChatGoods['itemPrice'] }) => (
  <Text style={styles.price}>
    <Text style={styles.sign}>￥</Text>
    {formatPrice(price)}
  </Text>
);

const styles = Theme.createStyle({
  price: { fontSize: 16, lineHeight: 22, fontWeight: '700', color: Theme.color_hightlight },
  sign: { fontSize: 11 },
});
