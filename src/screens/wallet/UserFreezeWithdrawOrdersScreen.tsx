import { Image, Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { Screen } from '@/components/page/Screen';
import { WaitingRows } from '@/components/skeleton/WaitingRows';
import * as Theme from '@/components/theme/Theme';
import icon_withdrawal from '@/components/vosk-img/icon_withdrawal.png';
import { ApiClient } from '@/framework/api/ApiClient';
import type { WithdrawOrder } from '@/framework/api/records/wallet';
import { WITHDRAW_ORDER_STATUS } from '@/framework/config/enums/orders';
import { Navigator } from '@/framework/navigation/Navigator';
import { CallList } from '@/parts/list/CallList';
import { formatPrice } from '@/utils/common/formatPrice';
import { getDateTimeStr } from '@/utils/date/format';
import { toYuan } from '@/utils/money/fen';

const Row = ({ order }: { order: WithdrawOrder }) => (
  <PressArea
    pressedOpacity={Theme.press.card}
    onPress={() => Navigator.to('ROUTES_USER_WITHDRAW_DETAIL', { info: order })}
    style={styles.row}
  >
    <Image source={icon_withdrawal} style={styles.icon} />
    <View style={styles.words}>
      <Text style={Theme.commonStyles.desc_title}>余额提现</Text>
      <Text style={Theme.commonStyles.font_tip_sm}>{getDateTimeStr(order.created)}</Text>
    </View>
    <Text numberOfLines={1} style={styles.money}>
      {formatPrice(toYuan(order.money))}
    </Text>
    <ZIcon type={GLYPHS.right} size={14} color={Theme.color_default_font} />
  </PressArea>
);

const waiting = { statuses: `${WITHDRAW_ORDER_STATUS.underReview},${WITHDRAW_ORDER_STATUS.processing}` };

/** Withdrawals that are under review or being transferred. */
export default function UserFreezeWithdrawOrdersScreen() {
  return (
    <Screen headerTitle="待处理">
      <CallList
        api={ApiClient.payext.getWithdraws}
        params={waiting}
        pageSize={10}
        keyOf={({ id }: WithdrawOrder) => id}
        renderItem={({ item }) => <Row order={item} />}
        waiting={<WaitingRows height={72} picture={48} lines={[30, 52]} />}
        whenEmpty={{ type: 'noData', message: '没有提现金额' }}
      />
    </Screen>
  );
}

const styles = Theme.createStyle({
  row: {
    ...Theme.borderStyle.border_bottom_shallow,
    height: 72,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    backgroundColor: Theme.color_background,
  },
  icon: { width: 48, height: 48 },
  words: { flex: 1, marginHorizontal: 12 },
  money: {
    marginRight: 8,
    fontSize: 16,
    lineHeight: 22,
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    color: Theme.color_base_,
  },
});
