import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { menuHeader } from '@/components/header/menuHeader';
import { Screen } from '@/components/page/Screen';
import { WaitingRows } from '@/components/skeleton/WaitingRows';
import * as Theme from '@/components/theme/Theme';
import { ApiClient } from '@/framework/api/ApiClient';
import type { PointsLogEntry } from '@/framework/api/records/points';
import { CallList } from '@/parts/list/CallList';
import { PointsLogItem } from './log/PointsLogItem';

const renderEntry = ({ item }: { item: PointsLogEntry }) => <PointsLogItem entry={item} />;

/** Everything that has changed a stall's points. */
export default function PointsDetailsScreen({ route }: ScreenProps<'ROUTES_POINTS_DETAILS'>) {
  return (
    <Screen headerTitle="变动明细" headerProps={{ ...menuHeader, style: Theme.borderStyle.border_bottom_shallow }}>
      <CallList
        api={ApiClient.points.getPointsDetails}
        params={{ shopID: Number(route?.params?.shopId) }}
        keyOf={({ log }) => log.id}
        renderItem={renderEntry}
        waiting={<WaitingRows height={96} gap={8} picture={Theme.halfIfEnlarged(72)} lines={[36, 64]} />}
        whenEmpty={{ type: 'noData', title: '还没有积分变动' }}
      />
    </Screen>
  );
}
