import { useCallback, useState } from 'react';
import type { FilterPanel, LoadedFilterPanel } from '../FilterPanel';

/** By key: the panels with their items, and those whose items couldn't be had. */
type Panels = Readonly<Record<string, LoadedFilterPanel | 'failed' | undefined>>;

const loadItems = async ({ items }: FilterPanel) => (typeof items === 'function' ? items() : items);

/** The panels that have been opened, and the step that asks for one's items anew. What is known stays meanwhile. */
export const usePanel = () => {
  const [panels, setPanels] = useState<Panels>({});
  const load = useCallback(async (panel: FilterPanel): Promise<void> => {
    const file = (change: (known: Panels[string]) => Panels[string]): void =>
      setPanels((all) => ({ ...all, [panel.key]: change(all[panel.key]) }));
    file((known) => (known === 'failed' ? undefined : known));
    try {
      const items = await loadItems(panel);
      file(() => ({ ...panel, items }));
    } catch (error) {
      console.log('筛选项读取失败', panel.key, error);
      file((known) => known ?? 'failed');
    }
  }, []);
  return [panels, load] as const;
};
