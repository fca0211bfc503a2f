import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { updateDictionary } from '@/utils/common/updateDictionary';
import { ensureLogin } from '@/utils/user/ensureLogin';
import type { FilterItem, FilterMap, FilterPanel } from '../FilterPanel';
import { withValidPriceRange } from '../panels/priceFilterPanel';
import { PropertyFilterType } from '../panels/propertyPanels';
import { DrawerFoot } from '@/parts/drawer/DrawerFoot';
import { DrawerPage } from '@/parts/drawer/DrawerPage';
import { isSameChoice, toggleItem } from '../state/filterMap';
import { LoadedSection } from './LoadedSection';

export interface FilterDrawerProps {
  /** The drawer's panels from top to bottom. They may depend on what is chosen. */
  panelsOf: (filters: FilterMap) => readonly FilterPanel[];
  /** The choices that are applied now. */
  filters: FilterMap;
  /** The choices that "重置" returns to. */
  start: FilterMap;
  /** Present where the list behind the drawer applies every choice at once. It may return how many rows match. */
  onUpdate?: (filters: FilterMap) => unknown;
  onConfirm: (filters: FilterMap) => unknown;
  confirmText?: string;
  /** Replaces `toggleItem` where a press changes more than its own panel. */
  choose?: typeof toggleItem;
  /** The number of matching rows, and what they are called. */
  total?: number;
  unit?: string;
}

/** The filters of a list, at its side. */
export const FilterDrawer = (props: FilterDrawerProps) => {
  const { panelsOf, filters: given, start, onUpdate, onConfirm, choose = toggleItem, unit } = props;
  const { confirmText = onUpdate && '完成' } = props;
  // The panels read the dictionary, which may arrive while they are shown at a first start, or have got lost.
  const hasDictionary = Boolean(useStored(STATEKEYS.DICTIONARY));
  useEffect(() => {
    if (!hasDictionary) updateDictionary().catch((error: unknown) => console.log('字典未读取', error));
  }, [hasDictionary]);
  const [filters, setFilters] = useState(given);
  const [total, setTotal] = useState(props.total ?? 0);
  const latest = useRef(given);
  const reported = useRef(given);

  const report = async (): Promise<void> => {
    const { current } = latest;
    if (!onUpdate || isSameChoice(current, reported.current)) return;
    reported.current = current;
    const found = await onUpdate(current);
    if (reported.current === current && typeof found === 'number') setTotal(found);
  };
  const updateFilters = (next: FilterMap): void => {
    latest.current = next;
    setFilters(next);
  };
  const change = async (panel: FilterPanel, item: FilterItem, isOn: boolean, isTyping?: boolean): Promise<void> => {
    // Only signed-in users have followed stalls or earlier orders to filter by.
    if (onUpdate && item.values[0]?.type === PropertyFilterType.like && !(await ensureLogin())) return;
    updateFilters(choose(latest.current, panel, item, isOn));
    if (!isTyping) void report();
  };
  const reset = (): void => {
    updateFilters(start);
    void report();
  };

  /** Closing the drawer while a price field is focused applies that price. */
  const finish = (): void => {
    updateFilters(withValidPriceRange(latest.current));
    void report();
  };
  const finishOnClose = useEffectEvent(finish);
  useEffect(() => () => finishOnClose(), []);
  const confirm = (): unknown => {
    finish();
    return onConfirm(latest.current);
  };

  return (
    <DrawerPage
      foot={
        <DrawerFoot
          isAtEdge
          confirmText={confirmText}
          note={unit && total > 0 ? `(${total}${unit})` : undefined}
          onReset={reset}
          onConfirm={confirm}
        />
      }
    >
      {panelsOf(filters).map((panel) => (
        <LoadedSection
          key={`${panel.key} ${panel.of}`}
          panel={panel}
          filters={filters[panel.key]}
          onSelectChanged={(...pressed) => change(panel, ...pressed)}
        />
      ))}
    </DrawerPage>
  );
};
