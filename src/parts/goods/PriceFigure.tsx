import { Text, type StyleProp, type TextStyle } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import type { Yuan } from '@/framework/api/records/money';
import { priceText } from './priceText';

interface Props {
  price: Yuan | string | null | undefined;
  size?: number;
  style?: StyleProp<TextStyle>;
}

/** Prices are never truncated: on a narrow phone the longest ones get a smaller font. */
const sizeOf = (yuan: string, size: number): number => {
  if (Theme.isEnlarged && yuan.length > 2) return size * (yuan.length > 4 ? 0.7 : 0.8);
  return Theme.SCREEN_WIDTH < 360 && yuan.length > 4 ? Math.floor(size * 0.8) : size;
};

/** A price whose whole yuan stand out. `NaN` is one that isn't known. */
export const PriceFigure = ({ price, size: usual = 17, style }: Props) => {
  const [yuan = '', decimals] = Number.isNaN(price) ? ['--'] : priceText(price).split('.');
  const size = sizeOf(yuan, usual);
  return (
    <Text numberOfLines={1} style={[styles.price, { fontSize: size }, style]}>
      <Text style={{ fontSize: size * 0.62 }}>¥</Text>
      {yuan}
      {decimals && <Text style={{ fontSize: size * 0.68 }}>.{decimals}</Text>}
    </Text>
  );
};

const styles = Theme.createStyle({
  price: { lineHeight: 24, fontWeight: '700', fontVariant: ['tabular-nums'], color: Theme.color_theme },
});
