import { Text, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import type { CartInfo } from '@/framework/api/records/cart';
import { checkIsDiscountRelease, checkIsSpotDiscount } from '@/utils/item/tags';

/** As wide as a tag: the text of the first line begins after it. */
const TAG_ROOM = '\u2003\u2003\u2003\u2003\u00A0';

const tagOf = ({ hotLevel: hot_level, isAvailable: is_available, tags }: CartInfo): string | undefined => {
  if (checkIsSpotDiscount({ hot_level, is_available })) return '现货立减';
  return checkIsDiscountRelease({ hot_level, tags }) ? '立减大发送' : undefined;
};

interface Props {
  line: CartInfo;
  title: string;
  isBuyable: boolean;
}

export const CartTitle = ({ line, title, isBuyable }: Props) => {
  const tag = tagOf(line);
  return (
    <View>
      <Text aria-hidden numberOfLines={2} style={[styles.title, !isBuyable && styles.faint]}>
        {tag && <Text style={tag.length > 4 ? styles.wideRoom : styles.room}>{TAG_ROOM}</Text>}
        {title}
      </Text>
      {tag && (
        <View style={styles.tag}>
          <Text numberOfLines={1} style={styles.tagText}>
            {tag}
          </Text>
        </View>
      )}
    </View>
  );
};

const styles = Theme.createStyle({
  title: { fontSize: 13, lineHeight: 18, color: Theme.color_base_ },
  faint: { color: Theme.color_default_font },
  room: { fontSize: 11 },
  wideRoom: { fontSize: 13.5 },
  tag: {
    position: 'absolute',
    top: 2,
    left: 0,
    height: 14,
    paddingHorizontal: 3,
    justifyContent: 'center',
    borderRadius: 2,
    borderWidth: Theme.border_width_sm,
    borderColor: Theme.color_theme,
  },
  tagText: { fontSize: 9, lineHeight: 12, color: Theme.color_theme },
});
