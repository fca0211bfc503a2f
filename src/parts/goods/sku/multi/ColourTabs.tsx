import { useRef, useState } from 'react';
import { Text, View, type ScrollView } from 'react-native';
import { NumberBubble } from '@/components/badge/NumberBubble';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { HorizontalScroll } from '@/components/list/HorizontalScroll';
import * as Theme from '@/components/theme/Theme';

interface Props {
  /** The colours with the number of pieces chosen of each. */
  colours: readonly { color: string; count: number }[];
  current: string;
  onSelect: (color: string) => void;
}

/** One tab for each colour. The pressed one scrolls to the left, so that its neighbours are visible. */
export const ColourTabs = ({ colours, current, onSelect }: Props) => {
  const row = useRef<ScrollView>(null);
  const tabOffsets = useRef(new Map<string, number>());
  const [width, setWidth] = useState(0);
  const [fullWidth, setFullWidth] = useState(0);

  const select = (color: string): void => {
    onSelect(color);
    row.current?.scrollTo({ x: Math.max((tabOffsets.current.get(color) ?? 0) - width / 5, 0), animated: true });
  };

  return (
    <View style={styles.line}>
      <HorizontalScroll
        ref={row}
        role="tablist"
        aria-label="颜色"
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        onContentSizeChange={setFullWidth}
        contentContainerStyle={styles.tabs}
      >
        {colours.map(({ color, count }) => {
          const isCurrent = color === current;
          return (
            <PressArea
              key={color}
              role="tab"
              aria-selected={isCurrent}
              aria-label={count > 0 ? `${color}，已选${count}件` : color}
              onPress={() => select(color)}
              onLayout={({ nativeEvent }) => tabOffsets.current.set(color, nativeEvent.layout.x)}
              style={styles.tab}
            >
              <Text numberOfLines={1} style={[styles.name, isCurrent && styles.currentName]}>
                {color}
              </Text>
              {isCurrent && <View style={styles.underline} />}
              {count > 0 && (
                <View style={styles.nameEnd}>
                  <NumberBubble count={count} style={styles.count} />
                </View>
              )}
            </PressArea>
          );
        })}
      </HorizontalScroll>
      {fullWidth > width && <ZIcon type={GLYPHS.right} size={12} color={Theme.color_base} style={styles.more} />}
    </View>
  );
};

const styles = Theme.createStyle({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    marginTop: 12,
    borderBottomWidth: Theme.border_width_sm,
    borderBottomColor: Theme.color_line,
  },
  tabs: { paddingHorizontal: 5 },
  tab: { minWidth: 44, height: 44, paddingHorizontal: 11, alignItems: 'center', justifyContent: 'center' },
  name: { maxWidth: 110, fontSize: 14, lineHeight: 20, color: Theme.color_base },
  currentName: { fontWeight: '600', color: Theme.color_options_text },
  underline: {
    position: 'absolute',
    left: 11,
    right: 11,
    bottom: 0,
    height: 2,
    borderRadius: 1,
    backgroundColor: '#E01121',
  },
  // The count is placed here, whatever its width.
  nameEnd: { position: 'absolute', top: 5, right: 11, width: 0 },
  count: { position: 'absolute', left: 0 },
  more: { paddingHorizontal: 10 },
});
