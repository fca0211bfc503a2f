import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** How a panel's button in the bar works. */
export const PanelType = {
  /** Opens the panel below the bar. */
  Dropdown: 'Dropdown',
  /** Switches between the panel's two items. */
  Switch: 'Switch',
  /** Chooses the panel's one item. */
  SingleSelect: 'SingleSelect',
  /** Turns the panel's one item on and off. */
  Check: 'Check',
} as const;

export type PanelType = (typeof PanelType)[keyof typeof PanelType];

/** One parameter that a choice adds to the request. */
export interface FilterValue {
  /** Usually the parameter's name. Types that begin with "_" are internal: their screen translates them. */
  type: string;
  /** Absent for a bound that isn't set. */
  value?: number | string | readonly string[];
}

/** One choice. Two choices with the same values are equal, whatever their names. */
export interface FilterItem {
  name: string;
  /** A second, less prominent line. */
  note?: string;
  /** An item without values stands for everything, and is chosen while nothing else is. */
  values: readonly FilterValue[];
  /**
   * Added to the request, but ignored when choices are compared: a link that names a category doesn't contain these.
   */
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
 * All choices by the keys of their panels, with everything that a request needs of them. It can be stored, and shown
 * again before the panels have loaded. A panel without chosen items has no entry.
 */
export type FilterMap = Readonly<Record<string, FilterInfo>>;

/** Props of a panel's section in the side panel. */
export interface SectionProps {
  /** Including the choices made since the side panel opened, which aren't applied before "确定". */
  filters?: FilterInfo;
  panel: FilterPanel;
  isShowTitle?: boolean;
  style?: StyleProp<ViewStyle>;
  /** `isTyping`: the text may still change. It is absent for the final text. */
  onSelectChanged: (item: FilterItem, isChosen: boolean, isTyping?: boolean) => void;
}

/** Props of the panel below the bar. */
export interface DropdownProps {
  filters: FilterMap;
  panel: LoadedFilterPanel;
  style?: StyleProp<ViewStyle>;
  /** Applies the choice and closes the panel. */
  onSelectChanged: (filters: FilterMap) => void;
}

/** One filter as plain data. */
export interface FilterPanel {
  /** The keys of child panels begin with their parent's key and "_": another choice in the parent clears them. */
  key: string;
  /** What the items belong to, such as a site. When it changes, the items are loaded again. */
  of?: number;
  panelName?: string;
  /** `Dropdown` when absent. */
  type?: PanelType;
  items: readonly FilterItem[] | (() => Promise<readonly FilterItem[]>);
  /** The first choice, and what a reset returns to. */
  defaultValue?: readonly FilterItem[];
  /** Something is always chosen. */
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
  /** What the parent item adds to the request when it is chosen as a whole. */
  whole?: readonly FilterValue[];
  /** The text of the bar's button. */
  customItemName?: (panel: FilterPanel, filters: FilterMap) => string;
  customPanelContent?: (props: SectionProps) => ReactNode;
  customDropdown?: (props: DropdownProps) => ReactNode;
}

/** A panel whose items have loaded. */
export type LoadedFilterPanel = FilterPanel & { items: readonly FilterItem[] };
