import { memo } from 'react';
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { CheckBox } from '../../components/form/CheckBox';
import { PlusMinusExtra } from '../../components/form/PlusMinusExtra';
import { PressArea } from '../../components/form/PressArea';
import { GLYPHS } from '../../components/icon/GLYPHS';
import { ZIcon } from '../../components/icon/ZIcon';
import { ImageExtra } from '../../components/image/ImageExtra';
import { Modal } from '../../components/overlay/Modal';
import type { BtnProps } from '../../components/overlay/ModalWrapper';
import * as Theme from '../../components/theme/Theme';
import type { Fen } from '../../framework/api/records/money';
import { toYuan } from '../../utils/money/fen';

export interface OrderGoodsRowProps {
  img: string;
  title: string;
  color?: string;
  size?: string;
  /** Per piece. */
  price: Fen;
  /** Pieces; more than these can't be counted. */
  total: number;
  selected?: boolean;
  /** With it, the row has a tick. */
  onSelect?: () => void;
  count?: number;
  /** With it, the row has a stepper in place of its state. */
  onCountChange?: (count: number) => void;
  statusText?: string;
  /** Opens by a press on the state. */
  remark?: string;
  remarkAlertBtns?: readonly BtnProps[];
  tip?: string;
  style?: StyleProp<ViewStyle>;
}

const Status = ({ statusText, remark, remarkAlertBtns }: OrderGoodsRowProps) => (
  <PressArea
    disabled={!remark}
    hitSlop={{ top: 12, bottom: 12, left: 12 }}
    onPress={() => Modal.alert('', remark, remarkAlertBtns)}
    style={styles.status}
  >
    <Text style={styles.statusText}>{statusText}</Text>
    {Boolean(remark) && <ZIcon type={GLYPHS.info} size={14} color={Theme.color_system_btn} marginLeft={4} />}
  </PressArea>
);

/** Pieces of one kind in a refund, a return or an order. */
export const OrderGoodsRow = memo(function OrderGoodsRow(props: OrderGoodsRowProps) {
  const { img, title, color = '', size = '', price, total, selected, onSelect, count = 0, onCountChange } = props;
  return (
    <View style={props.style}>
      <View style={styles.row}>
        {onSelect && <CheckBox checked={selected} aria-label={`选择${title}`} hitSlop={12} onChange={onSelect} />}
        <ImageExtra source={{ uri: img }} style={styles.picture} />
        <View style={styles.facts}>
          <View style={styles.line}>
            <Text numberOfLines={2} style={styles.title}>
              {title}
            </Text>
            <Text style={styles.price}>{`¥${toYuan(price)}`}</Text>
          </View>
          <View style={styles.line}>
            <Text numberOfLines={2} style={styles.sku}>
              {color || size ? `${color}、${size}` : ''}
            </Text>
            <Text style={styles.total}>{`x${total}`}</Text>
          </View>
          <View style={styles.foot}>
            {onCountChange ? (
              <PlusMinusExtra
                size="big"
                label={title}
                count={count}
                minCount={1}
                maxCount={total}
                onPlus={onCountChange}
                onMinus={onCountChange}
                onChangeCount={onCountChange}
              />
            ) : (
              Boolean(props.statusText) && <Status {...props} />
            )}
          </View>
        </View>
      </View>
      {Boolean(props.tip) && <Text style={styles.tip}>{props.tip}</Text>}
    </View>
  );
});

const styles = Theme.createStyle({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 12 },
  picture: { width: 88, height: 88, borderRadius: 8, overflow: 'hidden' },
  facts: { flex: 1, alignSelf: 'stretch', marginLeft: 10 },
  line: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 4 },
  title: { ...Theme.commonStyles.font_base, flex: 1, fontSize: 13, lineHeight: 18 },
  price: { marginLeft: 12, fontSize: 14, lineHeight: 18, fontWeight: '600', color: Theme.color_theme_darker },
  sku: { flex: 1, fontSize: 12, lineHeight: 16, color: Theme.color_secondary },
  total: { marginLeft: 12, fontSize: 12, lineHeight: 16, color: Theme.color_secondary },
  foot: { flexDirection: 'row', justifyContent: 'flex-end', marginTop: 'auto' },
  status: { flexDirection: 'row', alignItems: 'center' },
  statusText: { fontSize: 13, lineHeight: 18, color: Theme.color_system_btn },
  tip: {
    marginBottom: 12,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 4,
    fontSize: 12,
    lineHeight: 18,
    color: Theme.color_tips,
    backgroundColor: Theme.color_tip_bg,
  },
});
