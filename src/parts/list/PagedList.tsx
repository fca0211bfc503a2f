import { LongList, type LongListProps } from './LongList';
import { pagedState, type PagedOptions, type RowSource } from './pagedState';
import type { PagesView } from './Pages';
import { usePages } from './usePages';

/** What a paged list says to `LongList` by itself. */
export type PagedStateProps = 'data' | keyof ReturnType<typeof pagedState>;

interface Props<Row> extends PagedOptions, Omit<LongListProps<Row>, PagedStateProps> {
  pages: RowSource<Row>;
  /** From whoever holds the pages. Without it the list holds them itself. */
  view?: PagesView<Row>;
}

/** The rows of a `Pages` with everything that a list of pages says: waiting, failed, empty, more to come. */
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
