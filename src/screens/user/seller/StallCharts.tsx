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
  const common = { shopInfo, isShowTitle: true, style: styles.card };
  return (
    <View>
      <Chart {...common} provider={shopVisitorTrendProvider} />
      <Chart {...common} provider={shopDataTrendProvider} defaultDateSelectType={60} />
      <Chart {...common} provider={uploadChannelDistributionProvider} defaultDateSelectType={60} />
      <Chart {...common} provider={uploadChannelTrendProvider} defaultDateSelectType={60} />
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
