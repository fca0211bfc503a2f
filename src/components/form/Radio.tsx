import { createContext, useContext, useState, type ReactNode } from 'react';
import { Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import * as Theme from '../theme/Theme';
import { arrowKeys } from './arrowKeys';
import { PressArea } from './PressArea';

export interface RadioItemProps<Value = unknown> {
  text: string;
  /** The value that the group reports. */
  value?: Value;
  /** Identifies the item in its group; the text by default. */
  itemKey?: string | number;
  disabled?: boolean;
  /** A long text is shown whole, in several lines if need be. */
  isWhole?: boolean;
  /** Replaces the item's own style. */
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  activeStyle?: StyleProp<ViewStyle>;
  activeTextStyle?: StyleProp<TextStyle>;
  disabledStyle?: StyleProp<ViewStyle>;
  disabledTextStyle?: StyleProp<TextStyle>;
}

type Key = string | number | undefined;

interface Group {
  activeKey: Key;
  onPress: (key: Key, value: unknown) => void;
}

const GroupContext = createContext<Group>({ activeKey: undefined, onPress: () => undefined });

/** A chip in a group. */
export function RadioItem(props: RadioItemProps) {
  const { text, value, itemKey = text, disabled = false, isWhole = false } = props;
  const { activeKey, onPress } = useContext(GroupContext);
  const isActive = !disabled && activeKey !== undefined && activeKey === itemKey;
  const box = disabled
    ? (props.disabledStyle ?? styles.disabledItem)
    : [props.style ?? (isWhole ? styles.wholeItem : styles.item), isActive && (props.activeStyle ?? styles.activeItem)];
  const label = disabled
    ? (props.disabledTextStyle ?? styles.disabledText)
    : [props.textStyle ?? styles.text, isActive && (props.activeTextStyle ?? styles.activeText)];
  return (
    <PressArea
      role="radio"
      aria-checked={isActive}
      disabled={disabled}
      hitSlop={6}
      onPress={() => onPress(itemKey, value)}
      style={box}
    >
      <Text numberOfLines={isWhole ? undefined : 1} style={label}>
        {text}
      </Text>
    </PressArea>
  );
}

export interface RadioProps<Value = unknown> {
  defaultChecked?: string | number;
  /** A second press on the selected item deselects it. */
  toggle?: boolean;
  onChange?: (value: Value) => void;
  children?: ReactNode;
}

/** Chips in wrapping rows, at most one of which is selected. */
export function Radio<Value = unknown>({ defaultChecked, toggle = true, onChange, children }: RadioProps<Value>) {
  const [activeKey, setActiveKey] = useState<Key>(defaultChecked);
  const press = (key: Key, value: unknown): void => {
    setActiveKey(toggle && key === activeKey ? undefined : key);
    onChange?.(value as Value);
  };
  return (
    <GroupContext value={{ activeKey, onPress: press }}>
      <View role="radiogroup" {...arrowKeys('radio')} style={styles.group}>
        {children}
      </View>
    </GroupContext>
  );
}

const chip: ViewStyle = {
  minHeight: 32,
  maxWidth: '100%',
  justifyContent: 'center',
  paddingVertical: 4,
  paddingHorizontal: 16,
  marginBottom: 16,
  borderRadius: 4,
  backgroundColor: '#F5F5F5',
};

const enabledChip: ViewStyle = { ...chip, marginRight: 16, borderWidth: 1, borderColor: 'transparent' };

const styles = Theme.createStyle({
  group: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', justifyContent: 'flex-start' },
  item: { ...enabledChip, maxWidth: 110 },
  wholeItem: enabledChip,
  activeItem: { borderColor: '#E01121', backgroundColor: Theme.alpha('#E01121', 0.08) },
  disabledItem: { ...chip, marginRight: 8 },
  text: { fontSize: 16, lineHeight: 22, color: '#666666' },
  activeText: { color: Theme.color_options_text },
  disabledText: { fontSize: 16, lineHeight: 22, color: '#CCCCCC' },
});
