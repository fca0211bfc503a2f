import { useState } from 'react';
import { View } from 'react-native';
import { GLYPHS } from '@/components/icon/GLYPHS';
import * as Theme from '@/components/theme/Theme';
import { GoodsLine } from '@/screens/order/mine/GoodsLine';
import { MoreButton } from '@/screens/order/mine/MoreButton';
import { toDisplayLine } from '../legacyLines';
import { LineState } from '../LineState';
import { WideCard } from './WideCard';

interface Props {
  headerText?: string;
  /** Without it the states of the lines can't be pressed. */
  orderId?: string;
  goods: readonly (Parameters<typeof toDisplayLine>[0] & { order_son_id: string; status: number })[];
}

const SHOWN = 3;

/** The goods, gifts and boxes of an older refund or return. */
export const DetailList = ({ headerText = '商品列表', orderId, goods }: Props) => {
  const [isOpen, setOpen] = useState(false);
  return (
    <WideCard title={headerText} glyph={GLYPHS.goods}>
      {goods.slice(0, isOpen ? undefined : SHOWN).map((line, index) => (
        <View key={line.order_son_id} style={[styles.line, index > 0 && styles.next]}>
          <GoodsLine {...toDisplayLine(line)}>
            <LineState orderId={orderId} line={line} />
          </GoodsLine>
        </View>
      ))}
      {goods.length > SHOWN && !isOpen && (
        <MoreButton isOpen={false} text={`共${goods.length}款 查看商品`} onPress={() => setOpen(true)} />
      )}
    </WideCard>
  );
};

const styles = Theme.createStyle({
  line: { paddingVertical: 12 },
  next: Theme.borderStyle.border_shallow_top,
});
