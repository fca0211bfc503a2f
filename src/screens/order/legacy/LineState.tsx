import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import { lineStyles } from '../mine/GoodsLine';
import { ORDER_GOOD_STATUS, ORDER_GOOD_STATUS_MAP, pageOf } from './lineStates';

interface Props {
  /** Without it the state can't be pressed. */
  orderId?: string;
  line: { order_son_id: string; status: number; mission_id?: string };
}

/** The state of a line. A press opens its refund or return. */
export const LineState = ({ orderId, line }: Props) => {
  const status = Number(line.status);
  const text = ORDER_GOOD_STATUS_MAP[status];
  const page = pageOf(status);
  if (!text) return null;
  const words = <Text style={[lineStyles.state, page && styles.applied]}>{text}</Text>;
  if (orderId && page) {
    const { order_son_id: orderSonId, mission_id: missionId } = line;
    return (
      <PressArea
        hitSlop={12}
        onPress={() => Navigator.to(page, { orderId, orderSonId, missionId })}
        style={styles.state}
      >
        {words}
      </PressArea>
    );
  }
  return (
    <View style={styles.state}>
      {words}
      {status === ORDER_GOOD_STATUS.stockOut && (
        <ZIcon type={GLYPHS.info} size={12} color={Theme.color_system_btn} marginLeft={4} />
      )}
    </View>
  );
};

const styles = Theme.createStyle({
  state: { alignSelf: 'flex-end', flexDirection: 'row', alignItems: 'center' },
  applied: { color: Theme.color_hightlight },
});
