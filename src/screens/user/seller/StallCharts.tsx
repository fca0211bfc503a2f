import { View } from 'react-native';
import * as Theme from '../../../components/theme/Theme';
import { Chart } from '../../../parts/charts/Chart';
import type { ChartStall } from '../../../parts/charts/ChartProvider';
import { shopDataTrendProvider } from '../../../parts/charts/shopDataTrendProvider';
import { shopVisitorTrendProvider } from '../../../parts/charts/shopVisitorTrendProvider';
import { uploadChannelDistributionProvider } from '../../../parts/charts/uploadChannelDistributionProvider';
import { uploadChannelTrendProvider } from '../../../parts/charts/uploadChannelTrendProvider';

/** The stall's numbers of the last days. Another stall needs new ones: give them its id as key. */
export default function StallCharts({ shopInfo }: { shopInfo: ChartStall }) {
  /** Each has the height that its chart will need: what stands below stays where it is. */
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
