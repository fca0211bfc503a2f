import { useState } from 'react';
import { View, type Animated } from 'react-native';
import { ScrollTabs } from '../../../components/tabs/ScrollTabs';
import { ScrollTabsNav } from '../../../components/tabs/ScrollTabsNav';
import * as Theme from '../../../components/theme/Theme';
import type { OrderRecord, PackageRecord } from '../../../framework/api/records/order';
import type { DaifaTeam } from '../../../framework/api/records/team';
import { PullPage } from '../../../parts/list/PullPage';
import { InsetCard } from './InsetCard';
import { OrderDetailActionBar } from './OrderDetailActionBar';
import { OrderInfoBlock } from './OrderInfoBlock';
import { OrderPackagePanel } from './OrderPackagePanel';
import { PaidAmounts } from './PaidAmounts';

/** What is known of an order. */
export interface KnownOrder {
  order: OrderRecord;
  clockLead: number;
  team?: DaifaTeam;
  pickUpInfo?: { isOnlySelfPickUpOrder: boolean };
}

interface Props {
  known: KnownOrder;
  /** Of the package to begin with; -1 for the order's own page. */
  packageIndex: number;
  isRefreshing: boolean;
  onRefresh: () => unknown;
  /** A deadline has passed. */
  onTimeUp: () => void;
}

/** An order in one column, or in tabs where it has several packages. */
export const OrderDetailPages = ({ known, packageIndex, isRefreshing, onRefresh, onTimeUp }: Props) => {
  const { order, clockLead, team, pickUpInfo } = known;
  const [tabIndex, setTabIndex] = useState(packageIndex + 1);
  const [pageX, setPageX] = useState<Animated.Value>();
  const pull = { isRefreshing, onRefresh };
  const panelOf = (pkg: PackageRecord) => (
    <OrderPackagePanel order={order} pkg={pkg} team={team} clockLead={clockLead} onTimeUp={onTimeUp} />
  );

  if (order.pkgs.length <= 1) {
    const [only] = order.pkgs;
    return (
      <>
        <PullPage {...pull}>
          {only ? panelOf(only) : <View style={styles.gap} />}
          <OrderInfoBlock order={order} />
        </PullPage>
        <OrderDetailActionBar order={order} pkg={only} pickUpInfo={pickUpInfo} />
      </>
    );
  }

  const tabs = [
    { key: '-1', label: '详情' },
    ...order.pkgs.map(({ id, index }) => ({ key: id, label: `包裹${index}` })),
  ];
  const place = tabIndex < tabs.length ? tabIndex : 0;
  return (
    <>
      <View style={styles.bar}>
        <ScrollTabsNav
          stateKey={tabs.length}
          tabList={tabs}
          pageX={pageX}
          defaultItemsActive={tabs.map((_, index) => index === place)}
          onPress={setTabIndex}
          itemStyle={{ height: 44, minWidth: Theme.SCREEN_WIDTH / tabs.length }}
        />
      </View>
      <ScrollTabs tabIndex={place} onTabChanged={setTabIndex} getPageX={setPageX}>
        <View style={styles.page}>
          <PullPage {...pull}>
            <View style={styles.gap} />
            <OrderInfoBlock order={order} />
          </PullPage>
          <OrderDetailActionBar order={order} pickUpInfo={pickUpInfo} />
        </View>
        {order.pkgs.map((pkg) => (
          <View key={pkg.id} style={styles.page}>
            <PullPage {...pull}>
              {panelOf(pkg)}
              <InsetCard>
                <PaidAmounts pkgs={[pkg]} />
              </InsetCard>
            </PullPage>
            <OrderDetailActionBar order={order} pkg={pkg} pickUpInfo={pickUpInfo} />
          </View>
        ))}
      </ScrollTabs>
    </>
  );
};

const styles = Theme.createStyle({
  bar: { ...Theme.borderStyle.border_bottom_shallow, backgroundColor: Theme.color_background },
  page: { flex: 1 },
  gap: { height: 8 },
});
