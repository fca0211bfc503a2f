import { menuHeader } from '../../../components/header/menuHeader';
import { Screen } from '../../../components/page/Screen';
import * as Theme from '../../../components/theme/Theme';
import { Store } from '../../../framework/store/Store';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { Chart } from '../../../parts/charts/Chart';
import { shopVisitorTrendProvider } from '../../../parts/charts/shopVisitorTrendProvider';

/** Who looked at the acting stall, day by day, with the figures as a table. */
export default function UserShopTrendScreen() {
  return (
    <Screen headerTitle={shopVisitorTrendProvider.title} headerProps={{ ...menuHeader, style: styles.header }}>
      <Chart
        provider={shopVisitorTrendProvider}
        shopInfo={Store.get(STATEKEYS.USER_SHOP_INFO) ?? {}}
        isShowTab
        isShowDetail
        chartStyles={styles.chart}
      />
    </Screen>
  );
}

const styles = Theme.createStyle({
  header: { borderBottomWidth: 1, borderBottomColor: Theme.color_line },
  chart: { paddingHorizontal: 8 },
});
