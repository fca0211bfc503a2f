import { Text, View } from 'react-native';
import { Button } from '@/components/form/Button';
import { GLYPHS } from '@/components/icon/GLYPHS';
import type { BtnProps } from '@/components/overlay/ModalWrapper';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import type { AfterSaleGoodsGroup } from '@/parts/order/AfterSaleGoodsGroup';
import { contactTeam } from '@/parts/order/contact/contactTeam';
import { OrderGoodsRow } from '@/parts/order/OrderGoodsRow';
import { fenText } from '@/utils/money/fenText';
import { InsetCard } from '@/screens/order/detail/InsetCard';
import type { FeeLine } from './feeLines';

interface Props {
  title: string;
  details: readonly AfterSaleGoodsGroup[];
  teamId?: number;
  fees?: readonly FeeLine[];
  /** Buttons for fees that are due. */
  payments?: readonly { text: string; onPress: () => unknown }[];
  /** The buttons of the dialog with a row's remark. */
  remarkAlertBtns?: (group: AfterSaleGoodsGroup) => BtnProps[];
}

const SHOWN = 3;
const FAILED = '拿货失败';

/** The goods of a refund or return. */
export const AfterSaleGoodsSummary = (props: Props) => {
  const { title, details, teamId, fees = [], payments = [], remarkAlertBtns } = props;
  const viewAll = (): void => Navigator.to('ROUTES_ORDER_VIEW_DETAILS', { title, details, remarkAlertBtns });
  return (
    <InsetCard title={title} glyph={GLYPHS.goods}>
      {details.slice(0, SHOWN).map((group) => (
        <OrderGoodsRow
          key={group.sku}
          group={group}
          remarkAlertBtns={remarkAlertBtns?.(group)}
          tip={group.statusText?.includes(FAILED) ? group.remark : undefined}
          style={styles.row}
        />
      ))}
      {details.length > SHOWN && (
        <Button onPress={viewAll} style={styles.all} containerStyle={styles.allArea}>
          {`查看全部（${details.length}款）`}
        </Button>
      )}
      {fees.map(({ name, money, count }) => (
        <View key={name} style={styles.fee}>
          <Text style={Theme.commonStyles.info_text}>{name}</Text>
          <Text style={styles.money}>{`${count ? `共${count}件 ` : ''}${fenText(money)}`}</Text>
        </View>
      ))}
      <View style={styles.foot}>
        <Button onPress={() => contactTeam(teamId)}>联系代发</Button>
        {payments.map(({ text, onPress }) => (
          <Button key={text} onPress={onPress} style={styles.pay} childrenStyle={styles.payText}>
            {text}
          </Button>
        ))}
      </View>
    </InsetCard>
  );
};

const styles = Theme.createStyle({
  row: Theme.borderStyle.border_bottom_shallow,
  allArea: { marginTop: 12 },
  all: { height: 36 },
  fee: { flexDirection: 'row', justifyContent: 'space-between', paddingTop: 10 },
  money: { ...Theme.commonStyles.info_text, color: Theme.color_base_, fontVariant: ['tabular-nums'] },
  foot: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8, paddingVertical: 12 },
  pay: { borderColor: Theme.color_theme },
  payText: { color: Theme.color_theme },
});
