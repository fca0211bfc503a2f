import { memo, type ReactNode } from 'react';
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import * as Theme from '../theme/Theme';

export interface TagProps {
  /** "primary", "warning" or "danger"; anything else is an ordinary label. */
  type?: string;
  /** Replaces the type's text and border colour. */
  color?: string;
  noBorder?: boolean;
  noPadding?: boolean;
  bold?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const BLUE = '#2C75F2';

const variants: Record<string, { color: string; background: string }> = {
  primary: { color: BLUE, background: '#EAF2FD' },
  warning: { color: Theme.color_tips, background: Theme.color_background },
  danger: { color: Theme.color_theme, background: Theme.color_background },
};
const ordinary = { color: Theme.color_assist, background: '#F7F9FA' };

/** The small label on goods and order lines, whose colour shows its type. */
export const Tag = memo(function Tag({ type = '', color, noBorder, noPadding, bold, style, children }: TagProps) {
  const variant = color ? { color, background: Theme.color_background } : (variants[type] ?? ordinary);
  const colors = { backgroundColor: variant.background, borderColor: noBorder ? variant.background : variant.color };
  return (
    <View style={[!noPadding && styles.box, colors, style]}>
      <Text style={[styles.text, { color: variant.color }, bold && styles.bold]}>{children}</Text>
    </View>
  );
});

const styles = Theme.createStyle({
  box: {
    height: 16,
    paddingHorizontal: 5,
    paddingVertical: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 0.5,
    borderRadius: 4,
  },
  text: { fontSize: 10, lineHeight: 13 },
  bold: { fontWeight: '500' },
});
