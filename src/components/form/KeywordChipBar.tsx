/*
 * Renders keywords as chips in a horizontal strip and reports presses. The selection belongs to
 * the caller: onKeywordPress proposes a keyword, or undefined to clear it, and the next selectedId
 * decides which chip looks chosen. When the chosen chip reports its layout, the strip jumps to it.
 */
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
  /**
   * Also the React key, so it must be unique within the row.
   */
  id: Id;
  name: string;
}

interface Props<Id> {
  keywords: readonly Keyword<Id>[];
  selectedId?: Id;
  /** Called with undefined when the selected one is pressed again. */
  onKeywordPress: (keyword?: Keyword<Id>) => unknown;
  style?: StyleProp<ViewStyle>;
  /** The space before the first and after the last chip. */
  sideSpace?: number;
  itemStyle?: StyleProp<ViewStyle>;
  itemTextStyle?: StyleProp<TextStyle>;
  activeItemStyle?: StyleProp<ViewStyle>;
  activeItemTextStyle?: StyleProp<TextStyle>;
}

/** A scrolling row of chips, at most one of which is selected. */
export const KeywordChipBar = <Id extends number | string>(props: Props<Id>) => {
  const { keywords, selectedId, onKeywordPress, style, sideSpace = 16 } = props;
  // scrollIntoView puts the chosen chip in the middle, taking the strip to be as wide as the
  // screen: a chip at x 500, 60 wide, on a screen of 360, scrolls to 500 - 150 = 350. Near the
  // start, x 40 gives -110, which becomes 0.
  const strip = useRef<ScrollView>(null);
  /** A selection made elsewhere may be outside the visible part. */
  const scrollIntoView = ({ nativeEvent: { layout } }: LayoutChangeEvent): void =>
    strip.current?.scrollTo({ x: Math.max(0, layout.x - (Theme.SCREEN_WIDTH - layout.width) / 2), animated: false });

  // Comes after the hook, which must run at each render.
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

/**
 * Chips of 30 in a strip of 38 have 4 above and below, and the gap of 8 leaves room for the
 * hitSlop of 4 of both neighbours.
 */
const styles = Theme.createStyle({
  strip: { flexGrow: 0, height: 38, backgroundColor: Theme.color_background },
  chips: { flexGrow: 1, alignItems: 'center', gap: 8 },
});
