import { Image, Text, View, type ImageSourcePropType } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import type { Yuan } from '@/framework/api/records/money';
import { formatPrice } from '@/utils/common/formatPrice';

interface Props {
  icon: ImageSourcePropType;
  title: string;
  about: string;
  money: Yuan;
  /** Under the money. */
  note: string;
  onPress: () => void;
}

/** Money that came in or went out. */
export const BillRow = ({ icon, title, about, money, note, onPress }: Props) => (
  <PressArea pressedOpacity={Theme.press.card} onPress={onPress} style={styles.row}>
    <Image source={icon} style={styles.icon} />
    <View style={styles.content}>
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Text style={[styles.money, money > 0 && styles.in]}>{formatPrice(money)}</Text>
      </View>
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.about}>
          {about}
        </Text>
        <Text style={styles.note}>{note}</Text>
      </View>
    </View>
  </PressArea>
);

/** Beside the figure, or above it. */
const words = { flex: 1, flexBasis: 90 } as const;
const small = { fontSize: 12, lineHeight: 18, color: Theme.color_secondary } as const;

const styles = Theme.createStyle({
  row: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 12,
    backgroundColor: Theme.color_background,
  },
  icon: { width: Theme.halfIfEnlarged(48), height: Theme.halfIfEnlarged(48) },
  content: {
    ...Theme.borderStyle.border_bottom_shallow,
    flex: 1,
    minHeight: 72,
    justifyContent: 'center',
    marginLeft: 12,
    paddingVertical: 6,
    paddingRight: 16,
  },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  title: { ...words, marginRight: 8, fontSize: 14, lineHeight: 22, color: Theme.color_theme_darker },
  money: {
    fontSize: 16,
    lineHeight: 22,
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    color: Theme.color_theme_darker,
  },
  in: { color: Theme.color_theme },
  about: { ...small, ...words, marginRight: 8 },
  note: { ...small, fontVariant: ['tabular-nums'] },
});
