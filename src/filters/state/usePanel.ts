import { useCallback, useRef, useState } from 'react';
import type { FilterPanel, LoadedFilterPanel } from '../FilterPanel';

/**
 * The panel that was opened last, or 'failed' if its items couldn't be loaded, and the function that opens one. Its
 * earlier items aren't shown meanwhile: they may belong to another day or city.
 */
export const usePanel = () => {
  const [opened, setOpened] = useState<LoadedFilterPanel | 'failed'>();
  const latest = useRef({});
  const open = useCallback(async (panel: FilterPanel): Promise<void> => {
    const run = (latest.current = {});
    const { items } = panel;
    if (typeof items !== 'function') return setOpened({ ...panel, items });
    setOpened(undefined);
    const loaded = await items().catch((error: unknown) => console.log('筛选项读取失败', panel.key, error));
    if (run === latest.current) setOpened(loaded ? { ...panel, items: loaded } : 'failed');
  }, []);
  return [opened, open] as const;
};
