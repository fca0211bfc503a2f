import { memo } from 'react';
import { Text, View, type LayoutChangeEvent, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { PressArea } from '../form/PressArea';
import * as Theme from '../theme/Theme';

export interface ScrollTabItem {
  /** Unique within the list. */
  key: string | number;
  label: string;
  count?: number;
}

export interface ScrollTabsNavItemProps {
  item: ScrollTabItem;
  index: number;
  active: boolean;
  onPress: (index: number) => void;
  onMeasure?: (index: number, event: LayoutChangeEvent) => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  activeTextStyle?: StyleProp<TextStyle>;
  /** Shows the count as a badge instead of in brackets. */
  isDotCountShape?: boolean;
}

/** One tab of the scrollable bar. */
export const ScrollTabsNavItem = memo(function ScrollTabsNavItem(props: ScrollTabsNavItemProps) {
  const { item, index, active, isDotCountShape, onMeasure, onPress } = props;
  const count = item.count || 0;
  return (
    <PressArea
      role="tab"
      aria-selected={active}
      hitSlop={{ top: 6, bottom: 6 }}
      onLayout={(event) => onMeasure?.(index, event)}
      onPress={() => onPress(index)}
      style={[styles.tab, props.style]}
    >
      <View>
        <Text style={[styles.label, active && styles.activeLabel, props.textStyle, active && props.activeTextStyle]}>
          {item.label}
          {count !== 0 && !isDotCountShape && `(${count})`}
        </Text>
        {count !== 0 && isDotCountShape && (
          <View style={styles.badge}>
            <Text style={styles.count}>{count > 999 ? '999+' : count}</Text>
          </View>
        )}
      </View>
    </PressArea>
  );
});

const styles = Theme.createStyle({
  tab: { height: 40, paddingHorizontal: 12, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 12, color: '#999999' },
  activeLabel: { fontWeight: '600', color: '#333333' },
  badge: {
    position: 'absolute',
    top: -4,
    left: 44,
    height: 14,
    minWidth: 14,
    paddingHorizontal: 3,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 7,
    backgroundColor: Theme.color_text_main,
  },
  count: { fontSize: 9, lineHeight: 12, color: Theme.color_background },
});
