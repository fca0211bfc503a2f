import { PanelType, type FilterItem, type FilterMap, type FilterPanel } from '../FilterPanel';
import { select, selectedIn } from '../state/filterMap';
import { isEqual } from '../state/items';

/** At most one panel of these types has a choice in a bar. */
const exclusive: readonly (PanelType | undefined)[] = [PanelType.SingleSelect, PanelType.Switch];

const nextChoice = (filters: FilterMap, panel: FilterPanel): readonly FilterItem[] => {
  const items = typeof panel.items === 'function' ? [] : panel.items;
  const [chosen] = selectedIn(filters, panel);
  if (panel.type === PanelType.Check && chosen) return [];
  const [first, second] = items;
  const isSecond = panel.type === PanelType.Switch && chosen && second && !isEqual(chosen, second);
  return [isSecond ? second : first].filter((item) => item !== undefined);
};

/** Handles a press on a button that is a choice itself. */
export const pressButton = (filters: FilterMap, panel: FilterPanel): FilterMap => {
  const others = Object.values(filters)
    .filter((info) => exclusive.includes(info.panel.type))
    .reduce((map, info) => select(map, info.panel, []), filters);
  return select(others, panel, nextChoice(filters, panel));
};
