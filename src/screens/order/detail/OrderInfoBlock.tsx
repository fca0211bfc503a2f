import { Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { FactRow } from '@/components/list/FactRow';
import { Alert } from '@/components/overlay/Alert';
import * as Theme from '@/components/theme/Theme';
import type { OrderRecord } from '@/framework/api/records/order';
import type { SendTypeItem } from '@/framework/api/records/team';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { copyText } from '@/utils/common/copyText';
import { getDateTimeStr } from '@/utils/date/format';
import { formatSendTypeTemplate, withTitle } from '@/utils/order/request/sendTypes';
import { shownCode } from '@/utils/order/shownCode';
import { InsetCard } from './InsetCard';
import { PaidAmounts } from './PaidAmounts';

const NO_ORDER = '未知订单';

interface Props {
  order: OrderRecord;
  /** All that the platform knows. */
  sendTypes?: readonly SendTypeItem[];
}

const sendTypeOf = ({ order: { sendType, createTime, latestDeliveryTime }, sendTypes }: Props) => {
  const type = sendTypes?.find(({ val }) => val === sendType);
  const fill = (text: string): string => formatSendTypeTemplate(text, createTime, latestDeliveryTime);
  return type && { title: withTitle(type).title, question: fill(type.question), answer: fill(type.answer) };
};

/** The numbers, the time and the costs of an order. */
export const OrderInfoBlock = ({ order, sendTypes }: Props) => {
  const sites = useStored(STATEKEYS.SITE_LIST);
  const site = sites?.find(({ zdid }) => zdid === order.siteID);
  const code = shownCode(order, site);
  const type = sendTypeOf({ order, sendTypes });
  return (
    <InsetCard style={styles.card}>
      <FactRow label="订单编号" value={code || NO_ORDER} onCopy={code ? () => copyText(code) : undefined} />
      <FactRow label="订单号" value={order.id || NO_ORDER} onCopy={order.id ? () => copyText(order.id) : undefined} />
      <FactRow label="下单时间" value={getDateTimeStr(order.createTime)} />
      {type && (
        <FactRow
          label="发货方式"
          value={
            <PressArea
              aria-label={`${type.title}，了解详情`}
              hitSlop={8}
              onPress={() =>
                Alert.alert({ title: `问：${type.question}`, message: `答：${type.answer}`, confirmText: '知道了' })
              }
              style={styles.type}
            >
              <Text style={styles.typeName}>{type.title}</Text>
              <ZIcon type={GLYPHS.question} size={14} color={Theme.color_base} marginLeft={6} />
            </PressArea>
          }
        />
      )}
      <PaidAmounts pkgs={order.pkgs} order={order} />
    </InsetCard>
  );
};

const styles = Theme.createStyle({
  card: { paddingTop: 6 },
  type: { flexDirection: 'row', alignItems: 'center' },
  typeName: { fontSize: 13, lineHeight: 20, color: Theme.color_base_ },
});
