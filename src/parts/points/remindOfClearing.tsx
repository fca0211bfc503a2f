import { Text } from 'react-native';
import { Alert } from '@/components/overlay/Alert';
import { TopView } from '@/components/overlay/TopView';
import * as Theme from '@/components/theme/Theme';
import { chinaNow } from '@/framework/date/ChinaTime';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { waitForIdle } from '../guidance/waitForIdle';
import { clearingDay } from './ClearingNote';

const WEEK = 604_800_000;

const pointsOf = (sid: number): number => Store.get(STATEKEYS.POINTS_CURRENT_INFO)?.[sid]?.currentPoints ?? 0;

const isDue = (sid: number): boolean => {
  const last = Store.get(STATEKEYS.POINTS_REMIND_INFO)?.[sid] ?? 0;
  return Boolean(clearingDay()) && pointsOf(sid) !== 0 && Math.abs(Date.now() - last) > WEEK;
};

/** Reminds an owner once a week in December that the stall's points expire with the year, if its page is visible. */
export const remindOfClearing = async (sid: number, isInSight: () => boolean): Promise<void> => {
  const mayShow = (): boolean => isInSight() && TopView.elements.length === 0 && Navigator.checkTransition() === true;
  if (!isDue(sid) || !(await waitForIdle(mayShow)) || !isDue(sid)) return;
  Store.merge(STATEKEYS.POINTS_REMIND_INFO, { [sid]: Date.now() });
  Alert.alert({
    modalKey: 'POINTS_REMIND_INFO',
    label: '档口积分即将清空',
    content: (
      <Text style={styles.words}>
        您的档口积分剩余<Text style={styles.points}>{pointsOf(sid)}</Text>，将于{chinaNow().year}
        年12月31日清空，请尽快前往积分中心兑换广告位或实物商品。
      </Text>
    ),
    cancelText: '关闭',
    confirmText: '立即兑换',
    onConfirm: () => Navigator.to('ROUTES_POINTS_HOME', { shopId: sid }),
  });
};

const styles = Theme.createStyle({
  words: { ...Theme.commonStyles.font_base, paddingVertical: 24, paddingHorizontal: 18, lineHeight: 22 },
  points: { fontWeight: '700', color: Theme.color_theme },
});
