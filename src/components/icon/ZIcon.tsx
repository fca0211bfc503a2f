import type { ReactNode } from 'react';
import { Text, View, type ColorValue, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { useTouchSlop } from '../base/useTouchSlop';
import { PressArea } from '../form/PressArea';
import * as Theme from '../theme/Theme';
import { toFontSize, toGlyph, type IconSize } from './glyph';
import { ICON_FONT, loadIconFont } from './iconFont';

export interface ZIconProps {
  /** The glyph's character, or its entity: "&#xe695;". */
  type?: string;
  size?: IconSize | number;
  color?: ColorValue;
  style?: StyleProp<TextStyle>;
  marginLeft?: number;
  marginRight?: number;
  onPress?: () => void;
  wrapperStyle?: StyleProp<ViewStyle>;
  width?: number;
  height?: number;
  /** The action of a press, for screen readers. */
  label?: string;
}

void loadIconFont();

/** Up to this size, glyphs are drawn with thin strokes. */
const THIN_UP_TO = 16;

/** One glyph of the icon font. */
export const ZIcon = (props: ZIconProps) => {
  const {
    type,
    size = 'md',
    color,
    style,
    marginLeft = 0,
    marginRight = 0,
    onPress,
    wrapperStyle,
    width,
    height,
  } = props;
  const margins = { marginLeft, marginRight };
  const fontSize = toFontSize(size);
  const isThin = fontSize === undefined || fontSize <= THIN_UP_TO;
  const isBoxed = Boolean(onPress || wrapperStyle);
  const glyph = (
    <Text
      aria-hidden
      style={[!isBoxed && margins, styles.glyph, { fontSize, color, fontWeight: isThin ? '100' : 'normal' }, style]}
    >
      {toGlyph(type)}
    </Text>
  );

  if (!isBoxed) return glyph;
  const boxStyle = [styles.box, { width, height }, margins, wrapperStyle];
  if (!onPress) return <View style={boxStyle}>{glyph}</View>;
  return (
    <PressBox label={props.label} onPress={onPress} style={boxStyle}>
      {glyph}
    </PressBox>
  );
};

interface PressBoxProps {
  children: ReactNode;
  label?: string;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
}

const PressBox = ({ children, label, onPress, style }: PressBoxProps) => (
  <PressArea {...useTouchSlop()} aria-label={label} onPress={onPress} style={style}>
    {children}
  </PressArea>
);

export default ZIcon;

const styles = Theme.createStyle({
  glyph: { fontFamily: ICON_FONT, flexDirection: 'row' },
  box: { alignItems: 'center', justifyContent: 'center' },
});
