import { LongList, type LongListProps } from './LongList';
import { pagedState, type PagedOptions, type RowSource } from './pagedState';
import type { PagesView } from './Pages';
import { usePages } from './usePages';

/** The props of `LongList` that a paged list sets itself. */
export type PagedStateProps = 'data' | keyof ReturnType<typeof pagedState>;

interface Props<Row> extends PagedOptions, Omit<LongListProps<Row>, PagedStateProps> {
  pages: RowSource<Row>;
  /** From a parent that has subscribed already. Without it the list subscribes itself. */
  view?: PagesView<Row>;
}

/** The rows of a `Pages`, with its states: loading, failed, empty, or more to load. */
export const PagedList = <Row,>(props: Props<Row>) => {
  const { pages, view: given, whenEmpty, waiting, placeholderStyle, onRefresh, ...list } = props;
  const view = usePages(pages, given);
  return (
    <LongList
      keyExtractor={(row) => String(pages.keyOf(row))}
      {...list}
      data={view.rows}
      {...pagedState(pages, view, { whenEmpty, waiting, placeholderStyle, onRefresh })}
    />
  );
};
