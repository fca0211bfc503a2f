import type { DropdownProps } from '../FilterPanel';
import { ChildPanelList } from './ChildPanelList';
import { MultiSelectList } from './MultiSelectList';
import { SimpleSelectList } from './SimpleSelectList';

/** What stands below the bar while a panel is open. */
export const DropdownPanel = (props: DropdownProps) => {
  const { customDropdown, items, maxSelected = 1 } = props.panel;
  if (customDropdown) return customDropdown(props);
  if (items.some(({ childPanel }) => childPanel)) return <ChildPanelList {...props} />;
  return maxSelected === 1 ? <SimpleSelectList {...props} /> : <MultiSelectList {...props} />;
};
