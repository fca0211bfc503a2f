import type { FilterItem, SectionProps } from '../../../filters/FilterPanel';
import { ChoiceGrid } from '../../../filters/parts/ChoiceGrid';
import { SectionFrame } from '../../../filters/parts/SectionFrame';
import { checkIsSelect } from '../../../filters/state/items';

/** A filter whose first choice, "全部", stands for none of the others. */
export const AllOrSome = ({ panel, filters, onSelectChanged }: SectionProps) => {
  const items = panel.items as readonly FilterItem[];
  const chosen = filters?.selectedItems ?? [];
  return (
    <SectionFrame title={panel.panelName}>
      <ChoiceGrid
        columns={panel.numberOfLine}
        isSingle={panel.maxSelected !== -1}
        choices={[
          {
            name: '全部',
            isChosen: chosen.length === 0,
            onPress: () => chosen.forEach((item) => onSelectChanged(item, false)),
          },
          ...items.map((item) => {
            const isChosen = checkIsSelect(filters, item);
            return { name: item.name, isChosen, onPress: () => onSelectChanged(item, !isChosen) };
          }),
        ]}
      />
    </SectionFrame>
  );
};
