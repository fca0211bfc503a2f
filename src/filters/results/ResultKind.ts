import type { ReactElement } from 'react';
import type { PlaceholderProps } from '../../components/page/Placeholder';
import type { FilterMap, FilterPanel } from '../FilterPanel';
import type { Pages, PagesView } from '../../parts/list/Pages';

/** What the bar above the results offers, and what stands behind its "筛选". */
export interface Panels {
  main: readonly FilterPanel[];
  others: readonly FilterPanel[];
}

/** What makes one kind of search. */
export interface SearchKind<Row, Choice, View extends PagesView<Row> = PagesView<Row>> {
  open: (choice: Choice) => Pages<Row, Choice, View>;
  toChoice: (filters: FilterMap, keyword: string) => Choice;
  /** Stand in the bar until all of them are known. */
  firstPanels?: readonly FilterPanel[];
  /** The same of those behind "筛选". */
  firstOthers?: readonly FilterPanel[];
  loadPanels: (filters: FilterMap) => Promise<Panels>;
  /** Has the last word about what was pressed in the bar. Nothing: all stays as it was. */
  resolveFilters: (pressed: FilterMap, before: FilterMap) => FilterMap | undefined | Promise<FilterMap | undefined>;
}

/** What makes one kind of list below a bar. */
export interface ListKind<Row, Choice> extends SearchKind<Row, Choice> {
  renderRow: (row: Row, filters: FilterMap) => ReactElement;
  /** Stands where the first rows will be. */
  waiting?: ReactElement;
  /** Said when there are none. */
  nothing: PlaceholderProps;
}

/** What makes one kind of results. */
export interface ResultKind<Row, Choice> extends ListKind<Row, Choice> {
  type: 'shop' | 'factory';
}
