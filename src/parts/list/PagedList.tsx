import { LongList, type LongListProps } from './LongList';
import { pagedState, type PagedOptions } from './pagedState';
import type { PagesView } from './Pages';

interface Props<Row>
  extends PagedOptions<PagesView<Row>>, Omit<LongListProps<Row>, 'data' | keyof ReturnType<typeof pagedState>> {}

/** The rows of a `Pages` with everything that a list of pages says: waiting, failed, empty, more to come. */
export const PagedList = <Row,>(props: Props<Row>) => {
  const { pages, view, onRefresh, waiting, whenEmpty, placeholderStyle, ...list } = props;
  return (
    <LongList
      {...list}
      data={view.rows}
      {...pagedState({ pages, view, onRefresh, waiting, whenEmpty, placeholderStyle })}
    />
  );
};
