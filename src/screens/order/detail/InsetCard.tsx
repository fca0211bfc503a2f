import type { ReactNode } from 'react';
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';

interface Props {
  title?: string;
  glyph?: string;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A white summary on the grey page of an order, a refund or a return. */
export const InsetCard = ({ title, glyph, children, style }: Props) => (
  <View style={[styles.card, style]}>
    {Boolean(title) && (
      <View style={styles.head}>
        {glyph && <ZIcon type={glyph} size={18} color={Theme.color_base_} marginRight={6} />}
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      </View>
    )}
    {children}
  </View>
);

const styles = Theme.createStyle({
  card: {
    marginHorizontal: 8,
    marginBottom: 8,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: Theme.color_background,
  },
  head: { ...Theme.borderStyle.border_bottom_shallow, height: 44, flexDirection: 'row', alignItems: 'center' },
  title: { ...Theme.commonStyles.font_title_lg, fontSize: 15 },
});
