import { useState } from 'react';
import type { SectionProps } from '../FilterPanel';
import { ChoiceGrid } from '../parts/ChoiceGrid';
import { SectionFrame } from '../parts/SectionFrame';
import { checkIsSelect } from '../state/items';

const ROWS = 2;

/** The usual section of a side panel: a grid of choices, folded when it is long. */
export const FilterPanelSection = (props: SectionProps) => {
  const { panel, filters, isShowTitle, style, onSelectChanged } = props;
  const { panelName, maxSelected = 1, numberOfLine: columns = 1, autoCollapseLine = ROWS } = panel;
  const [isFolded, setIsFolded] = useState(!panel.isUnfolded);
  const items = Array.isArray(panel.items) ? panel.items : [];
  if (items.length === 0) return null;

  const chosen = items.map((item) => checkIsSelect(filters, item));
  const canFold = Boolean(isShowTitle) && autoCollapseLine !== -1 && items.length > autoCollapseLine * columns;
  return (
    <SectionFrame
      title={isShowTitle ? panelName : undefined}
      hint={maxSelected === 1 ? undefined : '多选'}
      fold={canFold ? { isFolded, onToggle: () => setIsFolded(!isFolded) } : undefined}
      style={style}
    >
      <ChoiceGrid
        columns={columns}
        rows={canFold && isFolded ? autoCollapseLine : undefined}
        isSingle={maxSelected === 1}
        choices={items.map((item, index) => ({
          name: item.name,
          note: item.note,
          isChosen: chosen[index] ?? false,
          onPress: () => onSelectChanged(item, !chosen[index]),
        }))}
      />
    </SectionFrame>
  );
};
