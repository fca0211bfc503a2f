import { useRef, useState } from 'react';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { useStored } from '../../framework/store/useStored';
import type { FilterItem, FilterPanel } from '../FilterPanel';
import { LoadedSection } from '../parts/LoadedSection';
import { DrawerFoot } from '../../parts/drawer/DrawerFoot';
import { DrawerPage } from '../../parts/drawer/DrawerPage';
import { emptyValue, pressBlock, type ShopFilterValue, type ShopsFilterType } from './ShopFilterValue';
import { itemOf, stallPanel } from './stallPanels';

export interface ShopsFilterProps {
  /** In their order on the screen. */
  blocks: readonly ShopsFilterType[];
  /** Those that take several choices; "service" always does. */
  multiple?: readonly ShopsFilterType[];
  value?: ShopFilterValue;
  /** Says how many stalls there are. */
  total?: number;
  showTotal?: boolean;
  /** Called after every choice: the list behind the panel follows at once. Answers how many stalls match. */
  onConfirm: (value: ShopFilterValue) => Promise<number | undefined>;
  onClose: () => unknown;
}

/** All that stalls can be filtered by, one below the other. */
export const ShopsFilter = (props: ShopsFilterProps) => {
  const { blocks, multiple = [], value: given = emptyValue, showTotal = true, onConfirm, onClose } = props;
  // The panels read it: at a first start it may come while they stand.
  useStored(STATEKEYS.DICTIONARY);
  const [value, setValue] = useState(given);
  const [total, setTotal] = useState(props.total ?? 0);
  const latest = useRef(given);

  const take = async (next: ShopFilterValue): Promise<void> => {
    latest.current = next;
    setValue(next);
    const found = await onConfirm(next);
    if (latest.current === next && found !== undefined) setTotal(found);
  };
  const isMultiple = (block: ShopsFilterType): boolean => block === 'service' || multiple.includes(block);
  const press = (block: ShopsFilterType) => (item: FilterItem) =>
    take(
      pressBlock(latest.current, block, {
        id: item.values[0]?.value as number | string | undefined,
        isMultiple: isMultiple(block),
      }),
    );
  const chosenIn = (block: ShopsFilterType) => (panel: FilterPanel) => {
    const ids: readonly (number | string | undefined)[] = value[block].length > 0 ? value[block] : [undefined];
    return { panel, selectedItems: ids.map((id) => itemOf(block, '', id)) };
  };
  /** Of a block that isn't shown the choice stays. */
  const reset = () => take(blocks.reduce((next, block) => ({ ...next, [block]: [] }), latest.current));

  return (
    <DrawerPage
      foot={
        <DrawerFoot
          isAtEdge
          confirmText="完成"
          note={showTotal && total > 0 ? `(${total}个档口)` : undefined}
          onReset={reset}
          onConfirm={onClose}
        />
      }
    >
      {blocks.map((block) => {
        const panel = stallPanel(block, value, isMultiple(block));
        return (
          panel && (
            <LoadedSection
              key={panel.key}
              panel={panel}
              chosenIn={chosenIn(block)}
              onSelectChanged={(item) => void press(block)(item)}
            />
          )
        );
      })}
    </DrawerPage>
  );
};
