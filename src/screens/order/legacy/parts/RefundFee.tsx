import { Text, View } from 'react-native';
import { Button } from '@/components/form/Button';
import { Toast } from '@/components/overlay/Toast';
import * as Theme from '@/components/theme/Theme';
import { PriceFigure } from '@/parts/goods/PriceFigure';
import { openQQ } from '@/parts/order/contact/showDaifaContactCard';
import { handlePhoneClick } from '@/parts/shop/contact/phoneCalls';
import { toYuan } from '@/utils/money/fen';
import { fenText } from '@/utils/money/fenText';
import type { RefundSum } from './feeRows';
import { WideCard } from './WideCard';

interface Props {
  /** Missing until it is loaded. */
  sum?: RefundSum;
  /** Null if the team no longer exists. */
  team?: { qq?: string; mobile?: string } | null;
  /** The last card of the page, which fills it to the foot. */
  isLast?: boolean;
}

/** What will be refunded, and buttons to contact the team. */
export const RefundFee = ({ sum, team, isLast }: Props) => {
  const { qq, mobile } = team ?? {};
  return (
    <WideCard style={isLast && styles.last}>
      {sum && (
        <View style={styles.sums}>
          {sum.rows.map(({ name, count, money }) => (
            <View key={name} style={styles.row}>
              <Text style={[Theme.commonStyles.info_text, styles.name]}>{name}</Text>
              {Boolean(count) && <Text style={Theme.commonStyles.info_text}>{`共${count}件`}</Text>}
              <Text style={styles.money}>{fenText(money)}</Text>
            </View>
          ))}
          {sum.total !== 0 && (
            <View style={styles.row}>
              <Text style={[Theme.commonStyles.font_base, styles.name]}>合计</Text>
              <PriceFigure price={toYuan(sum.total)} size={20} />
            </View>
          )}
        </View>
      )}
      <View style={styles.contact}>
        <Button onPress={() => (qq ? openQQ(qq) : Toast.info('暂无代发QQ'))}>QQ联系代发</Button>
        <Button onPress={() => (mobile ? handlePhoneClick(mobile.split('/')) : Toast.info('暂无代发电话'))}>
          电话联系代发
        </Button>
      </View>
    </WideCard>
  );
};

const styles = Theme.createStyle({
  last: { flexGrow: 1, marginBottom: 0 },
  sums: { ...Theme.borderStyle.border_bottom_shallow, paddingVertical: 8 },
  row: { minHeight: 30, flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1 },
  money: { ...Theme.commonStyles.font_base, minWidth: 68, textAlign: 'right', fontVariant: ['tabular-nums'] },
  contact: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8, paddingVertical: 12 },
});
