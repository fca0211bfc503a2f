import { useState } from 'react';
import { Text, View } from 'react-native';
import { useReloadAfterAway } from '@/components/base/useChanges';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { WaitingRows } from '@/components/skeleton/WaitingRows';
import * as Theme from '@/components/theme/Theme';
import { ApiClient } from '@/framework/api/ApiClient';
import type { ShareLogListRequest, UploadRecord } from '@/framework/api/records/shareLog';
import { chinaNow, chinaTime } from '@/framework/date/ChinaTime';
import { Navigator } from '@/framework/navigation/Navigator';
import { CallList } from '@/parts/list/CallList';
import {
  listMethod,
  recentDays,
  formatDays,
  toDays,
  toPeriod,
  toRequest,
  type RecordDays,
  type RecordQuery,
} from './recordQuery';
import { RECORD_HEIGHT, RECORD_PICTURE, UploadRecordItem } from '@/parts/upload/UploadRecordItem';

interface Props {
  query: RecordQuery;
  /** The title of the empty state. */
  emptyTitle: string;
  /** Leads back to more records. */
  onShowAll?: () => void;
  onDaysChange: (days?: RecordDays) => void;
}

const PAGE_SIZE = 30;

type Request = ReturnType<typeof toRequest> & Pick<ShareLogListRequest, 'page' | 'pageSize'>;

const chooseDays = ({ month, start, end }: RecordDays, onChange: Props['onDaysChange']): void =>
  Navigator.to('ROUTES_USER_DATEPICKER', {
    mode: month ? 'month' : 'day',
    defaultMonth: chinaTime(month ?? end).toDate(),
    defaultStartDay: chinaTime(start).toDate(),
    defaultEndDay: chinaTime(end).toDate(),
    maxDate: chinaNow().toDate(),
    onFinish: (dates) => onChange(dates.length > 0 ? toDays(dates) : undefined),
  });

const renderItem = ({ item }: { item: UploadRecord }) => (
  <UploadRecordItem item={item} nameLabel={item.itemUserNick || item.userName ? '账号: ' : undefined} />
);

const waiting = <WaitingRows height={RECORD_HEIGHT} gap={8} picture={RECORD_PICTURE} lines={[32, 64]} />;

/** The user's uploads of some days, which can be changed above them. */
export const UploadRecordList = ({ query, emptyTitle, onShowAll, onDaysChange }: Props) => {
  const { status, days = recentDays() } = query;
  const [, redraw] = useState({});
  useReloadAfterAway('overnight', () => redraw({}));
  return (
    <View style={styles.page}>
      <View style={styles.bar}>
        <Text style={styles.days}>{formatDays(days)}</Text>
        <PressArea aria-label="选择时间" onPress={() => chooseDays(days, onDaysChange)} style={styles.calendar}>
          <ZIcon type={GLYPHS.calendar} size={18} color={Theme.color_base} />
        </PressArea>
      </View>
      <CallList
        key={status}
        api={(request: Request) => ApiClient.log[listMethod(status)]({ ...toPeriod(recentDays()), ...request })}
        params={toRequest(query)}
        pageSize={PAGE_SIZE}
        keyOf={({ id }: UploadRecord) => id}
        renderItem={renderItem}
        waiting={waiting}
        whenEmpty={{
          type: 'item',
          title: emptyTitle,
          titleStyle: styles.emptyTitle,
          buttonText: '查看全部',
          buttonOnPress: onShowAll,
        }}
      />
    </View>
  );
};

const styles = Theme.createStyle({
  page: { flex: 1 },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 36, paddingLeft: 16 },
  days: { ...Theme.commonStyles.info_text, fontSize: Theme.smallerIfEnlarged(13), fontVariant: ['tabular-nums'] },
  calendar: { height: 36, justifyContent: 'center', paddingHorizontal: Theme.halfIfEnlarged(16) },
  emptyTitle: { maxWidth: Math.min(280, Theme.SCREEN_WIDTH - 48) },
});
