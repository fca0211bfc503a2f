import { Text } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import type { PriceRange } from '@/utils/money/priceRange';
import { PriceFigure } from './PriceFigure';
import { priceText } from './priceText';

interface Props extends PriceRange {
  size?: number;
  joint?: string;
}

/** One large price, or a range whose second price is half as large. */
export const PriceRangeFigure = ({ lowest, highest, size = 27, joint = '~' }: Props) => (
  <Text numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.8}>
    <PriceFigure price={lowest} size={size} style={styles.lowest} />
    {highest > lowest && (
      <Text style={[styles.highest, { fontSize: Math.max(size / 2, 12) }]}>
        {joint}
        {priceText(highest)}
      </Text>
    )}
  </Text>
);

const styles = Theme.createStyle({
  lowest: { lineHeight: 32 },
  highest: { fontWeight: '700', fontVariant: ['tabular-nums'], color: Theme.color_theme },
});
