import { menuHeader } from '@/components/header/menuHeader';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { Chart } from '@/parts/charts/Chart';
import { shopVisitorTrendProvider } from '@/parts/charts/shopVisitorTrendProvider';

/** The acting stall's visits, day by day, with a table of the figures. */
export default function UserShopTrendScreen() {
  const stall = useStored(STATEKEYS.USER_SHOP_INFO);
  return (
    <Screen headerTitle={shopVisitorTrendProvider.title} headerProps={{ ...menuHeader, style: styles.header }}>
      {stall && (
        <Chart
          key={stall.sid}
          provider={shopVisitorTrendProvider}
          shopInfo={stall}
          isShowTab
          isShowDetail
          chartStyles={styles.chart}
        />
      )}
    </Screen>
  );
}

const styles = Theme.createStyle({
  header: { borderBottomWidth: 1, borderBottomColor: Theme.color_line },
  chart: { paddingHorizontal: 8 },
});
