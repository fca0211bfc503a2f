import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** How a panel's button in the bar works. */
export const PanelType = {
  /** Opens the panel below the bar. */
  Dropdown: 'Dropdown',
  /** Takes turns between the panel's two items. */
  Switch: 'Switch',
  /** Chooses the panel's one item. */
  SingleSelect: 'SingleSelect',
  /** Turns the panel's one item on and off. */
  Check: 'Check',
} as const;

export type PanelType = (typeof PanelType)[keyof typeof PanelType];

/** One thing that a choice adds to the request. */
export interface FilterValue {
  /** As a rule the parameter's name. Those that begin with "_" serve the panels, and their screen translates them. */
  type: string;
  /** Absent for a bound that isn't set. */
  value?: number | string | readonly string[];
}

/** One choice. Two choices with the same values are the same, whatever they are called. */
export interface FilterItem {
  name: string;
  /** A second, quieter line. */
  note?: string;
  /** Without any it stands for everything, and is chosen while nothing else is. */
  values: readonly FilterValue[];
  /** Goes along in the request, but makes no other choice of it: a link that names a category knows less of it. */
  also?: readonly FilterValue[];
  /** What the choice divides into: the floors of a market, the parts of a category. */
  childPanel?: FilterPanel | ((item: FilterItem) => Promise<FilterPanel>);
}

/** What has been chosen in one panel. */
export interface FilterInfo {
  panel: Pick<FilterPanel, 'key' | 'type'>;
  selectedItems: readonly FilterItem[];
}

/**
 * Everything that is chosen, by the keys of the panels, and all that a request needs of it. It can be kept, and shown
 * again before the panels have loaded. A panel without items has no choice.
 */
export type FilterMap = Readonly<Record<string, FilterInfo>>;

/** For what draws a panel's section in the side panel. */
export interface SectionProps {
  /** With what was pressed since the side panel opened: nothing counts before "确定". */
  filters?: FilterInfo;
  panel: FilterPanel;
  isShowTitle?: boolean;
  style?: StyleProp<ViewStyle>;
  /** `isTyping`: more of it may follow. The last word comes without. */
  onSelectChanged: (item: FilterItem, isChosen: boolean, isTyping?: boolean) => void;
}

/** For what draws the panel below the bar. */
export interface DropdownProps {
  filters: FilterMap;
  panel: LoadedFilterPanel;
  style?: StyleProp<ViewStyle>;
  /** Takes over the choice and closes the panel. */
  onSelectChanged: (filters: FilterMap) => void;
}

/** One filter as plain data. */
export interface FilterPanel {
  /** The keys of what lies within a panel begin with its own and "_": another choice takes what lies within away. */
  key: string;
  /** What the items belong to, such as a site. Those of another one are asked for anew. */
  of?: number;
  panelName?: string;
  /** `Dropdown` when absent. */
  type?: PanelType;
  items: readonly FilterItem[] | (() => Promise<readonly FilterItem[]>);
  /** The first choice, and what a reset returns to. */
  defaultValue?: readonly FilterItem[];
  /** There is always a choice. */
  isRequire?: boolean;
  /** One when absent, any number for -1. */
  maxSelected?: number;
  /** Entries in a row. */
  numberOfLine?: number;
  /** Rows while the section is folded: 2 when absent, -1 never folds. */
  autoCollapseLine?: number;
  /** The section begins unfolded. */
  isUnfolded?: boolean;
  /** The text of a first entry that stands for everything. */
  selectAllText?: string;
  /** What the item that it divides adds to the request when it is chosen as a whole. */
  whole?: readonly FilterValue[];
  /** What the bar's button says. */
  customItemName?: (panel: FilterPanel, filters: FilterMap) => string;
  customPanelContent?: (props: SectionProps) => ReactNode;
  customDropdown?: (props: DropdownProps) => ReactNode;
}

/** A panel whose items are there. */
export type LoadedFilterPanel = FilterPanel & { items: readonly FilterItem[] };
