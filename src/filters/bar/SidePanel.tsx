import { useState } from 'react';
import type { FilterMap, FilterPanel } from '../FilterPanel';
import { FilterPanelSection } from '../panels/FilterPanelSection';
import { DrawerFoot } from '../../parts/drawer/DrawerFoot';
import { DrawerPage } from '../../parts/drawer/DrawerPage';
import { press, select, selectedIn } from '../state/filterMap';

interface Props {
  panels: readonly FilterPanel[];
  filters: FilterMap;
  onSelectChanged: (filters: FilterMap) => void;
}

const withDefaults = (filters: FilterMap, panels: readonly FilterPanel[]): FilterMap =>
  panels.reduce((map, panel) => select(map, panel, panel.defaultValue ?? []), filters);

const needsDefault = (filters: FilterMap, panel: FilterPanel): boolean =>
  Boolean(panel.isRequire && panel.defaultValue) && selectedIn(filters, panel).length === 0;

/** All the filters that the bar has no room for. They count once they are confirmed. */
export const SidePanel = ({ panels, filters, onSelectChanged }: Props) => {
  const [draft, setDraft] = useState(() =>
    withDefaults(
      filters,
      panels.filter((panel) => needsDefault(filters, panel)),
    ),
  );
  return (
    <DrawerPage
      foot={
        <DrawerFoot
          isAtEdge
          onReset={() => setDraft(withDefaults(draft, panels))}
          onConfirm={() => onSelectChanged(draft)}
        />
      }
    >
      {panels.map((panel) => {
        const Section = panel.customPanelContent ?? FilterPanelSection;
        return (
          <Section
            key={panel.key}
            panel={panel}
            filters={draft[panel.key]}
            isShowTitle
            onSelectChanged={(item, isChosen) => setDraft((latest) => press(latest, panel, item, isChosen))}
          />
        );
      })}
    </DrawerPage>
  );
};
