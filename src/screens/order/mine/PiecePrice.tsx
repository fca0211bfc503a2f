import { Text } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import type { PackageLine } from '@/framework/api/records/order';

interface Props {
  /** "¥59.00". */
  price: string;
  /** Without the discount, where there is one. */
  fullPrice?: string;
}

/** The price before the discount; nothing if there was none. */
export const fullPriceOf = ({ price, realPrice }: Pick<PackageLine, 'price' | 'realPrice'>) =>
  realPrice && price > realPrice ? price : undefined;

export const PiecePrice = ({ price, fullPrice }: Props) => (
  <Text style={styles.price}>
    {fullPrice !== undefined && (
      <>
        <Text style={styles.full}>{fullPrice}</Text>{' '}
      </>
    )}
    {price}
  </Text>
);

const styles = Theme.createStyle({
  price: { ...Theme.commonStyles.desc_title_bold, fontVariant: ['tabular-nums'] },
  full: { fontSize: 11, fontWeight: '400', textDecorationLine: 'line-through', color: Theme.color_default_font },
});
