import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { LoadingScreen } from '@/components/page/LoadingScreen';
import * as Theme from '@/components/theme/Theme';
import type { DropdownProps, FilterItem, FilterMap, FilterPanel } from '../FilterPanel';
import { DrawerFoot } from '@/parts/drawer/DrawerFoot';
import { clearFamily, isPanelSelect, partsKey, toggleItem, select, selectedIn } from '../state/filterMap';
import { checkIsSelect, without } from '../state/items';
import { ChildPanelSections } from './ChildPanelSections';
import { LIST_HEIGHT } from './listHeight';
import { LoadFailed } from './LoadFailed';
import { ParentItemList } from './ParentItemList';
import { useChildPanels } from './useChildPanels';

/** Items that can be chosen as a whole or in parts: markets and their floors, categories and their subcategories. */
export const ChildPanelList = ({ panel, filters, style, onSelectChanged }: DropdownProps) => {
  const [draft, setDraft] = useState(filters);
  const [children, load] = useChildPanels();
  const isMultiple = (panel.maxSelected ?? 1) !== 1;

  const isMarked = (item: FilterItem): boolean =>
    checkIsSelect(draft[panel.key], item) || isPanelSelect(draft, { key: partsKey(panel, item) });
  const [focused, setFocused] = useState(() => Math.max(panel.items.findIndex(isMarked), 0));
  const item = panel.items[focused];
  const child = children[focused];

  const focus = (place: number): void => {
    setFocused(place);
    const next = panel.items[place];
    if (next && typeof children[place] !== 'object') void load(next, place);
  };
  const start = useEffectEvent(() => item && load(item, focused));
  useEffect(() => void start(), []);

  /** A single choice is applied at once; several wait for "确定". */
  const choose = (next: FilterMap): void => (isMultiple ? setDraft(next) : onSelectChanged(next));

  const pressWhole = (parts: FilterPanel, item: FilterItem) => (isChosen: boolean) => {
    const whole = { ...item, also: parts.whole };
    if (!isMultiple) return choose(select(clearFamily(draft, panel), panel, isChosen ? [whole] : []));
    const others = without(selectedIn(draft, panel), whole);
    return choose(select(select(draft, parts, []), panel, isChosen ? [...others, whole] : others));
  };

  const pressPart = (parts: FilterPanel, whole: FilterItem) => (part: FilterItem, isChosen: boolean) => {
    if (!isMultiple) return choose(select(clearFamily(draft, panel), parts, [part]));
    const others = without(selectedIn(draft, panel), whole);
    return choose(toggleItem(isChosen ? select(draft, panel, others) : draft, parts, part, isChosen));
  };

  const renderParts = () => {
    if (!child || !item) return <LoadingScreen style={styles.loading} />;
    if (child === 'failed') return <LoadFailed onRetry={() => load(item, focused)} />;
    return (
      <ChildPanelSections
        key={child.key}
        panel={child}
        filters={draft[child.key]}
        isWhole={checkIsSelect(draft[panel.key], item)}
        onPress={pressPart(child, item)}
        onSelectAll={pressWhole(child, item)}
      />
    );
  };

  return (
    <View style={[styles.panel, style]}>
      <View style={styles.columns}>
        <ParentItemList
          panel={panel}
          focused={focused}
          isMarked={isMarked}
          onFocus={focus}
          onSelectAll={() => onSelectChanged(clearFamily(filters, panel))}
        />
        {renderParts()}
      </View>
      {isMultiple && (
        <DrawerFoot onReset={() => setDraft(clearFamily(draft, panel))} onConfirm={() => onSelectChanged(draft)} />
      )}
    </View>
  );
};

const styles = Theme.createStyle({
  panel: { backgroundColor: Theme.color_background },
  columns: { flexDirection: 'row', height: LIST_HEIGHT },
  loading: { flex: 1 },
});
