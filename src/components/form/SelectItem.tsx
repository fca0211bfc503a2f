import { Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import * as Theme from '../theme/Theme';
import { PressArea } from './PressArea';

export interface SelectItemProps {
  /** "deep" fills the active tile with colour. */
  type?: string;
  title?: string;
  titles?: readonly { title: string; style?: StyleProp<TextStyle> }[];
  active?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** One selectable tile of a `SelectBlock`. */
export function SelectItem({ type, title, titles, active = false, onPress, style }: SelectItemProps) {
  const variant = type === 'deep' ? deep : normal;
  const textStyle = [styles.text, variant.text, active && variant.activeText];
  return (
    <PressArea
      role="checkbox"
      aria-checked={active}
      hitSlop={{ top: 6, bottom: 6, left: 6, right: 6 }}
      onPress={onPress}
      style={[styles.tile, variant.tile, active && variant.activeTile, style]}
    >
      {titles && (
        <View style={styles.lines}>
          {titles.map((line, index) => (
            <Text key={index} style={[textStyle, line.style]}>
              {line.title}
            </Text>
          ))}
        </View>
      )}
      {!!title && (
        <Text numberOfLines={1} style={textStyle}>
          {title}
        </Text>
      )}
    </PressArea>
  );
}

const styles = Theme.createStyle({
  tile: {
    width: 92,
    minHeight: 28,
    marginTop: 12,
    marginRight: 12,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 5,
  },
  lines: { width: 92, alignItems: 'center' },
  text: { textAlign: 'center', color: Theme.color_base_ },
});

const normal = Theme.createStyle({
  tile: { borderColor: 'transparent', backgroundColor: '#F5F5F5' },
  text: { fontSize: 12 },
  activeTile: { borderColor: Theme.color_hightlight, backgroundColor: 'rgba(228, 57, 60, 0.08)' },
  activeText: { color: Theme.color_hightlight },
});

const deep = Theme.createStyle({
  tile: { borderColor: '#E9E9E9', backgroundColor: '#FFFFFF' },
  text: { fontSize: 14 },
  activeTile: { borderColor: Theme.color_hightlight, backgroundColor: Theme.color_hightlight },
  activeText: { color: '#FFFFFF' },
});
