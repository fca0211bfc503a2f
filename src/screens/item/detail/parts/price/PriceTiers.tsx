import { Text, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import { PriceFigure } from '@/parts/goods/PriceFigure';
import { formatPrice } from '@/utils/common/formatPrice';
import { getBatchSizeDesc } from '@/utils/item/batchSize';
import type { PriceTier } from '@/utils/item/getSummaryBatchSizeData';

/** From this length on prices are set smaller, so that they fit into a quarter of the screen. */
const LONG = 7;

/** One price for each range of counts. */
export const PriceTiers = ({ tiers }: { tiers: readonly PriceTier[] }) => (
  <View style={styles.tiers}>
    {tiers.map((tier, index) => {
      const [low, high] = tier.priceRange;
      return (
        <View key={`${tier.batchSizeFrom}-${tier.batchSizeTo}`} style={styles.tier}>
          <View style={styles.line}>
            <PriceFigure price={low} size={formatPrice(low).length < LONG ? 20 : 16} />
            {low !== high && <Text style={styles.from}>起</Text>}
          </View>
          <Text numberOfLines={1} style={styles.label}>
            {getBatchSizeDesc(tier, index, tiers.length)}
          </Text>
        </View>
      );
    })}
  </View>
);

const styles = Theme.createStyle({
  tiers: { flexDirection: 'row', flexWrap: 'wrap', marginRight: -16, rowGap: 8 },
  tier: { width: (Theme.SCREEN_WIDTH - 16) / 4 },
  line: { height: 20, flexDirection: 'row', alignItems: 'center' },
  from: { marginLeft: 2, fontSize: 11, lineHeight: 20, color: Theme.color_theme },
  label: { ...Theme.commonStyles.font_brief, fontSize: 11, lineHeight: 14 },
});
