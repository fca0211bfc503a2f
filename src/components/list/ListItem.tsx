import { memo, type ReactNode } from 'react';
import { Text, type GestureResponderEvent, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { PressArea } from '../form/PressArea';
import { useStableHandler } from '../form/useStableHandler';
import { ZIcon } from '../icon/ZIcon';
import * as Theme from '../theme/Theme';

export interface ListItemProps {
  text?: string;
  active?: boolean;
  onPress?: (event: GestureResponderEvent) => void;
  leftIcon?: string;
  rightIcon?: string;
  iconSize?: number;
  leftNode?: ReactNode;
  rightNode?: ReactNode;
  style?: StyleProp<ViewStyle>;
  activatedStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  textActiveStyle?: StyleProp<TextStyle>;
}

const Item = memo(function Item(props: ListItemProps) {
  const { text, active = false, leftIcon, rightIcon, iconSize = 8 } = props;
  const icon = (type?: string) =>
    !!type && <ZIcon type={type} size={iconSize} color={active ? Theme.color_options_text : '#999999'} />;
  return (
    <PressArea
      role="tab"
      aria-selected={active}
      hitSlop={{ top: 2, bottom: 3 }}
      onPress={props.onPress}
      style={[styles.item, props.style, active && props.activatedStyle]}
    >
      {icon(leftIcon)}
      {props.leftNode}
      <Text style={[styles.text, props.textStyle, active && styles.activeText, active && props.textActiveStyle]}>
        {text}
      </Text>
      {props.rightNode}
      {icon(rightIcon)}
    </PressArea>
  );
});

/** A selectable option in a `List` row. */
export const ListItem = ({ onPress, ...data }: ListItemProps) => <Item {...data} onPress={useStableHandler(onPress)} />;

const styles = Theme.createStyle({
  item: { flexGrow: 1, height: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  text: Theme.commonStyles.info_text,
  activeText: { color: Theme.color_options_text },
});
