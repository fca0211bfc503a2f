import { Text, View } from 'react-native';
import { CheckBox, TickMark } from '@/components/form/CheckBox';
import { Tag } from '@/components/form/Tag';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import type { ConfirmGoods } from '@/framework/api/records/cart';
import { words } from '@/utils/common/words';
import { checkIsNonRefundable } from '@/utils/item/tags';
import { UnitPrice } from './UnitPrice';

interface Props {
  line: ConfirmGoods;
  isTagged: boolean;
  /** Without it, the tick is no button. */
  onChange?: () => void;
}

/** A line in the sheet that chooses goods for a service. */
export const OperateGoodsRow = ({ line, isTagged, onChange }: Props) => {
  const { img, title, color, size, count, isAvailable } = line;
  const isNonRefundable = checkIsNonRefundable(line);
  return (
    <View style={styles.row}>
      {onChange ? (
        <CheckBox checked={isTagged} aria-label={words`选择${title}`} hitSlop={12} onChange={onChange} />
      ) : (
        <TickMark checked={isTagged} />
      )}
      <ImageExtra source={{ uri: img }} style={styles.picture} />
      <View style={styles.facts}>
        <View style={styles.line}>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          <UnitPrice line={line} style={styles.price} />
        </View>
        <View style={styles.line}>
          <Text style={styles.sku}>{[color, size].filter(Boolean).join('、')}</Text>
          <Text style={styles.sku}>{`x${count}`}</Text>
        </View>
        {(Boolean(isAvailable) || isNonRefundable) && (
          <View style={styles.tags}>
            {Boolean(isAvailable) && <Tag type="primary">现货</Tag>}
            {isNonRefundable && <Tag type="warning">不退不换</Tag>}
          </View>
        )}
      </View>
    </View>
  );
};

const styles = Theme.createStyle({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 6, paddingVertical: 10 },
  picture: { width: 64, height: 64, borderRadius: 8, overflow: 'hidden' },
  facts: { flex: 1, marginLeft: 10, marginRight: 6 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  title: { flex: 1, fontSize: 13, lineHeight: 18, color: Theme.color_base_ },
  price: { fontSize: 13, lineHeight: 18, fontWeight: '600', color: Theme.color_theme_darker },
  sku: { flexShrink: 1, marginTop: 2, fontSize: 12, lineHeight: 16, color: Theme.color_secondary },
  tags: { flexDirection: 'row', gap: 4, marginTop: 4 },
});
