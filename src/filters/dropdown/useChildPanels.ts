import { useCallback, useState } from 'react';
import type { FilterItem, FilterPanel } from '../FilterPanel';

type ChildPanel = FilterPanel | 'failed' | undefined;

/** The child panels of a panel's items by index, and the function that loads one, also to retry after a failure. */
export const useChildPanels = () => {
  const [panels, setPanels] = useState<Readonly<Record<number, ChildPanel>>>({});
  const load = useCallback(async (item: FilterItem, place: number): Promise<void> => {
    const storePanel = (panel: ChildPanel): void => setPanels((known) => ({ ...known, [place]: panel }));
    const { childPanel } = item;
    try {
      const panel = await (typeof childPanel === 'function' ? childPanel(item) : childPanel);
      if (panel) storePanel(panel);
    } catch (error) {
      console.log('下级筛选项读取失败', item.name, error);
      storePanel('failed');
    }
  }, []);
  return [panels, load] as const;
};
