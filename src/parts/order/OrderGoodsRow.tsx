import { memo, type ReactNode } from 'react';
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { CheckBox } from '@/components/form/CheckBox';
import { PlusMinusExtra } from '@/components/form/PlusMinusExtra';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { ImageExtra } from '@/components/image/ImageExtra';
import { Modal } from '@/components/overlay/Modal';
import type { BtnProps } from '@/components/overlay/ModalWrapper';
import * as Theme from '@/components/theme/Theme';
import type { AfterSaleGoodsGroup } from './AfterSaleGoodsGroup';
import { pieceStyles } from './pieceStyles';
import { toYuan } from '@/utils/money/fen';
import { fenText } from '@/utils/money/fenText';

interface Props {
  /** Pressing its status shows its remark. */
  group: AfterSaleGoodsGroup;
  selected?: boolean;
  onSelect?: () => void;
  count?: number;
  onCountChange?: (count: number) => void;
  remarkAlertBtns?: readonly BtnProps[];
  tip?: string;
  style?: StyleProp<ViewStyle>;
}

const StatusText = ({ group: { statusText, remark }, remarkAlertBtns }: Props) => {
  const text = <Text style={styles.status}>{statusText}</Text>;
  if (!remark) return text;
  return (
    <PressArea hitSlop={12} onPress={() => Modal.alert('', remark, remarkAlertBtns)} style={styles.remark}>
      {text}
      <ZIcon type={GLYPHS.info} size={14} color={Theme.color_base} marginLeft={4} />
    </PressArea>
  );
};

/** Pieces of one goods, colour and size in a refund or return. */
export const OrderGoodsRow = memo(function OrderGoodsRow(props: Props) {
  const { group, selected = false, onSelect, count = 0, onCountChange, tip } = props;
  const { image, snapshotName: title, color, size, price } = group;
  const total = group.ids.length;
  const foot: ReactNode = onCountChange ? (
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
    Boolean(group.statusText) && <StatusText {...props} />
  );
  return (
    <View style={[styles.box, props.style]}>
      <View style={styles.row}>
        {onSelect && (
          <CheckBox
            checked={selected}
            aria-label={`选择${title || ''}`}
            hitSlop={{ top: 34, bottom: 34, left: 16, right: 8 }}
            onChange={onSelect}
            style={styles.tick}
          />
        )}
        <ImageExtra source={image} style={styles.picture} />
        <View style={[pieceStyles.column, styles.column]}>
          <View accessible style={pieceStyles.words}>
            <View style={pieceStyles.names}>
              <Text numberOfLines={2} style={Theme.commonStyles.font_base}>
                {title}
              </Text>
              {Boolean(color || size) && (
                <Text style={pieceStyles.sku}>{[color, size].filter(Boolean).join('、')}</Text>
              )}
            </View>
            <View style={pieceStyles.numbers}>
              <Text style={styles.price}>{price % 100 === 0 ? `¥${toYuan(price)}` : fenText(price)}</Text>
              <Text style={Theme.commonStyles.desc_title_gray}>{`x${total}`}</Text>
            </View>
          </View>
          <View style={[pieceStyles.foot, styles.foot]}>{foot}</View>
        </View>
      </View>
      {Boolean(tip) && <Text style={[pieceStyles.tip, styles.tip]}>{tip}</Text>}
    </View>
  );
});

const PICTURE = Theme.halfIfEnlarged(88);

const styles = Theme.createStyle({
  box: { paddingVertical: 12, backgroundColor: Theme.color_background },
  row: { flexDirection: 'row', alignItems: 'center' },
  tick: { marginLeft: 0 },
  picture: { width: PICTURE, height: PICTURE, borderRadius: 8 },
  column: { minHeight: 88 },
  price: { ...Theme.commonStyles.desc_title_bold, fontVariant: ['tabular-nums'] },
  foot: { marginTop: 4 },
  remark: { flexDirection: 'row', alignItems: 'center' },
  status: { ...Theme.commonStyles.info_text, textAlign: 'right' },
  tip: { alignSelf: 'flex-start' },
});
