import { useRef } from 'react';
import {
  View,
  type LayoutChangeEvent,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
  type ScrollView,
} from 'react-native';
import { HorizontalScroll } from '../list/HorizontalScroll';
import * as Theme from '../theme/Theme';
import { Chip } from './Chip';

interface Keyword<Id> {
  id: Id;
  name: string;
}

interface Props<Id> {
  keywords: readonly Keyword<Id>[];
  selectedId?: Id;
  /** Nothing when the chosen one is pressed again. */
  onKeywordPress: (keyword?: Keyword<Id>) => unknown;
  style?: StyleProp<ViewStyle>;
  /** Before the first and behind the last chip. */
  sideSpace?: number;
  itemStyle?: StyleProp<ViewStyle>;
  itemTextStyle?: StyleProp<TextStyle>;
  activeItemStyle?: StyleProp<ViewStyle>;
  activeItemTextStyle?: StyleProp<TextStyle>;
}

/** A scrolling row of chips of which at most one is chosen. */
export const KeywordChipBar = <Id extends number | string>(props: Props<Id>) => {
  const { keywords, selectedId, onKeywordPress, style, sideSpace = 16 } = props;
  const strip = useRef<ScrollView>(null);
  /** A choice made elsewhere may lie far out. */
  const scrollIntoView = ({ nativeEvent: { layout } }: LayoutChangeEvent): void =>
    strip.current?.scrollTo({ x: Math.max(0, layout.x - (Theme.SCREEN_WIDTH - layout.width) / 2), animated: false });

  if (keywords.length === 0) return null;
  return (
    <HorizontalScroll
      ref={strip}
      style={[styles.strip, style]}
      contentContainerStyle={[styles.chips, { paddingHorizontal: sideSpace }]}
    >
      {keywords.map((keyword) => {
        const isChosen = keyword.id === selectedId;
        return (
          <View key={keyword.id} onLayout={isChosen ? scrollIntoView : undefined}>
            <Chip
              name={keyword.name}
              isChosen={isChosen}
              onPress={() => onKeywordPress(isChosen ? undefined : keyword)}
              style={isChosen ? props.activeItemStyle : props.itemStyle}
              nameStyle={isChosen ? props.activeItemTextStyle : props.itemTextStyle}
            />
          </View>
        );
      })}
    </HorizontalScroll>
  );
};

const styles = Theme.createStyle({
  strip: { flexGrow: 0, height: 38, backgroundColor: Theme.color_background },
  chips: { flexGrow: 1, alignItems: 'center', gap: 8 },
});
