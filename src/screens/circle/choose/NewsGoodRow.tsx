import { Text, View } from 'react-native';
import { TickMark } from '@/components/form/CheckBox';
import { PressArea } from '@/components/form/PressArea';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import type { GoodsRow } from '@/framework/api/records/goods';
import { renderHighlightTitle } from '@/parts/posts/renderHighlightTitle';
import { formatPrice } from '@/utils/common/formatPrice';

interface Props {
  good: GoodsRow;
  checked: boolean;
  onChange: (good: GoodsRow) => void;
  /** Highlighted in the title. */
  keywords?: readonly string[];
}

/** A goods of a stall, to post about. */
export const NewsGoodRow = ({ good, checked, onChange, keywords }: Props) => (
  <PressArea
    role="checkbox"
    aria-checked={checked}
    aria-label={good.item_title}
    onPress={() => onChange(good)}
    style={styles.row}
  >
    <TickMark checked={checked} />
    <View style={styles.line}>
      <ImageExtra source={good.item_pic_url} style={styles.picture} />
      <View style={styles.words}>
        <View style={styles.title}>
          {renderHighlightTitle(good.item_title || '', keywords, [styles.name, checked && styles.checkedName])}
        </View>
        <Text numberOfLines={1} style={styles.price}>
          {formatPrice(good.item_price_pifa, true)}
        </Text>
      </View>
    </View>
  </PressArea>
);

/** Enlarged text needs the space. */
export const PICTURE = Theme.isEnlarged ? 36 : 72;

const styles = Theme.createStyle({
  row: {
    height: 104,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 11,
    backgroundColor: Theme.color_background,
  },
  line: {
    ...Theme.borderStyle.border_bottom_shallow,
    flex: 1,
    height: 104,
    flexDirection: 'row',
    alignItems: 'center',
    marginLeft: 9,
    paddingRight: 16,
  },
  picture: { width: PICTURE, height: PICTURE, borderRadius: 8 },
  words: { flex: 1, height: 72, marginLeft: 12, justifyContent: 'space-between' },
  title: { height: 40, overflow: 'hidden' },
  name: { fontSize: 14, lineHeight: 20, color: '#666666' },
  checkedName: { color: Theme.color_theme_darker },
  price: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: '#333333' },
});
