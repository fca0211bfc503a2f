import { useCallback, useState } from 'react';
import type { FilterPanel, LoadedFilterPanel } from '../FilterPanel';

/** By key: the panels with their items, and 'failed' for those whose items couldn't be loaded. */
type Panels = Readonly<Record<string, LoadedFilterPanel | 'failed' | undefined>>;

const loadItems = async ({ items }: FilterPanel) => (typeof items === 'function' ? items() : items);

/** The opened panels, and the function that reloads a panel's items. The old items stay until then. */
export const usePanel = () => {
  const [panels, setPanels] = useState<Panels>({});
  const load = useCallback(async (panel: FilterPanel): Promise<void> => {
    const updatePanel = (change: (known: Panels[string]) => Panels[string]): void =>
      setPanels((all) => ({ ...all, [panel.key]: change(all[panel.key]) }));
    updatePanel((known) => (known === 'failed' ? undefined : known));
    try {
      const items = await loadItems(panel);
      updatePanel(() => ({ ...panel, items }));
    } catch (error) {
      console.log('筛选项读取失败', panel.key, error);
      updatePanel((known) => known ?? 'failed');
    }
  }, []);
  return [panels, load] as const;
};
