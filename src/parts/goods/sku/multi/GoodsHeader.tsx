import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import type { PriceRange } from '@/utils/money/priceRange';
import { PriceFigure } from '@/parts/goods/PriceFigure';
import { PriceRangeFigure } from '@/parts/goods/PriceRangeFigure';
import type { TierColumn } from './getBatchSizeData';

interface Props {
  colour: string;
  picture?: string;
  price?: PriceRange;
  /** Prices by count; without them the header shows a single price. */
  tiers: readonly TierColumn[];
  /** Present where only signed-in users see prices. */
  onShowPrices?: () => void;
}

const Tiers = ({ tiers: [first, ...others] }: { tiers: readonly TierColumn[] }) => (
  <View style={styles.tiers}>
    <View style={styles.first}>
      <PriceFigure price={first?.price} size={27} style={styles.firstPrice} />
      <Text style={styles.firstLabel}>{first?.label}</Text>
    </View>
    <View style={styles.others}>
      {others.map(({ price, label }) => (
        <View key={label} style={styles.column}>
          <Text numberOfLines={1}>
            <PriceFigure price={price} size={14} style={styles.otherPrice} />
            <Text style={styles.from}> 起</Text>
          </Text>
          <Text numberOfLines={1} style={styles.label}>
            {label}
          </Text>
        </View>
      ))}
    </View>
  </View>
);

/** Characters. The tab of a longer colour says all of it, but shows only how it begins, and others may begin like it. */
const FITS_INTO_TAB = 7;

/** The current colour and its price. */
export const GoodsHeader = ({ colour, picture, price, tiers, onShowPrices }: Props) => {
  const isTiered = tiers.length > 0;
  return (
    <View style={styles.header}>
      <ImageExtra source={picture} style={[styles.picture, isTiered && styles.smallPicture]} />
      <View style={styles.facts}>
        {colour.length > FITS_INTO_TAB && (
          <Text aria-hidden style={styles.colour}>
            {colour}
          </Text>
        )}
        {onShowPrices ? (
          <PressArea hitSlop={12} onPress={onShowPrices}>
            <Text style={styles.login}>登录查看价格</Text>
          </PressArea>
        ) : isTiered ? (
          <Tiers tiers={tiers} />
        ) : (
          price && <PriceRangeFigure {...price} />
        )}
      </View>
    </View>
  );
};

const PICTURE = Theme.halfIfEnlarged(96);
const TIERED_PICTURE = Theme.halfIfEnlarged(80);

/** The width of the screen without the picture and the margins. */
const TIERS_WIDTH = Theme.SCREEN_WIDTH - TIERED_PICTURE - 36;

const styles = Theme.createStyle({
  header: { flexDirection: 'row', alignItems: 'flex-end', paddingTop: 16, paddingHorizontal: 16 },
  picture: { width: PICTURE, height: PICTURE, borderRadius: Theme.radius_md },
  smallPicture: { width: TIERED_PICTURE, height: TIERED_PICTURE },
  facts: { flex: 1, marginLeft: 12 },
  colour: { ...Theme.commonStyles.font_base, marginRight: 32, marginBottom: 4 },
  login: { ...Theme.commonStyles.font_default_highlight },

  tiers: { minHeight: 80, justifyContent: 'space-between' },
  first: { flexDirection: 'row', alignItems: 'baseline', paddingRight: 32 },
  firstPrice: { lineHeight: 32 },
  firstLabel: { ...Theme.commonStyles.font_brief, marginLeft: 8 },
  others: { flexDirection: 'row', flexWrap: 'wrap' },
  column: { width: TIERS_WIDTH / (Theme.isEnlarged ? 1 : 3) },
  otherPrice: { lineHeight: 20 },
  from: { fontSize: 11, color: Theme.color_secondary },
  label: { ...Theme.commonStyles.font_brief, lineHeight: 16 },
});
