import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { HorizontalScroll } from '@/components/list/HorizontalScroll';
import * as Theme from '@/components/theme/Theme';
import type { BillChoice } from './BillFilter';

interface Props {
  kinds: readonly BillChoice[];
  kind: string | undefined;
  isFiltering: boolean;
  onChoose: (kind: string | undefined) => void;
  onFilter: () => unknown;
}

/** The kinds of bills, and a button to the other filters. */
export const BillBar = ({ kinds, kind, isFiltering, onChoose, onFilter }: Props) => {
  const color = isFiltering ? Theme.color_theme : Theme.color_base_;
  return (
    <View style={styles.bar}>
      <HorizontalScroll role="tablist" contentContainerStyle={styles.kinds}>
        {kinds.map(({ value, name }) => (
          <PressArea
            key={name}
            role="tab"
            aria-selected={value === kind}
            onPress={() => value !== kind && onChoose(value)}
            style={styles.kind}
          >
            <Text style={[styles.name, value === kind && styles.chosen]}>{name}</Text>
          </PressArea>
        ))}
      </HorizontalScroll>
      <View style={styles.line} />
      <PressArea onPress={onFilter} style={styles.filter}>
        <Text style={[styles.name, { color }]}>筛选 </Text>
        <ZIcon type={GLYPHS.filter} size={14} color={color} />
      </PressArea>
    </View>
  );
};

const styles = Theme.createStyle({
  bar: {
    ...Theme.borderStyle.border_shallow_top,
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: Theme.color_background,
  },
  kinds: { flexGrow: 1, justifyContent: 'space-between', paddingHorizontal: 8 },
  kind: { height: 44, justifyContent: 'center', paddingHorizontal: 10 },
  name: { fontSize: 14, lineHeight: 20, color: Theme.color_base },
  chosen: { fontWeight: '700', color: Theme.color_theme_darker },
  line: { width: 1, height: 16, backgroundColor: Theme.color_gray },
  filter: { height: 44, flexDirection: 'row', alignItems: 'center', paddingLeft: 12, paddingRight: 16 },
});
