import { View } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import { Chart } from '@/parts/charts/Chart';
import type { ChartStall } from '@/parts/charts/ChartProvider';
import { shopDataTrendProvider } from '@/parts/charts/shopDataTrendProvider';
import { shopVisitorTrendProvider } from '@/parts/charts/shopVisitorTrendProvider';
import { uploadChannelDistributionProvider } from '@/parts/charts/uploadChannelDistributionProvider';
import { uploadChannelTrendProvider } from '@/parts/charts/uploadChannelTrendProvider';

/** The stall's charts of the last days. Use the stall's id as `key`, so that another stall remounts them. */
export default function StallCharts({ shopInfo }: { shopInfo: ChartStall }) {
  /** Each card has its chart's height from the start, so that nothing below it moves. */
  const card = (minHeight: number) => ({ shopInfo, isShowTitle: true, style: [styles.card, { minHeight }] });
  return (
    <View>
      <Chart {...card(323)} provider={shopVisitorTrendProvider} />
      <Chart {...card(423)} provider={shopDataTrendProvider} defaultDateSelectType={60} />
      <Chart {...card(267)} provider={uploadChannelDistributionProvider} defaultDateSelectType={60} />
      <Chart {...card(447)} provider={uploadChannelTrendProvider} defaultDateSelectType={60} />
    </View>
  );
}

const styles = Theme.createStyle({
  card: {
    marginTop: 8,
    marginHorizontal: 8,
    padding: 16,
    borderRadius: 12,
    backgroundColor: Theme.color_background,
  },
});
