import { useLayoutEffect } from 'react';
import type { LongListProps } from './LongList';
import { PagedList, type PagedStateProps } from './PagedList';
import type { PagedOptions } from './pagedState';
import { useListUtils, type PagesInputs } from './useListUtils';

interface Props<Row, Params, Answer>
  extends
    Omit<PagesInputs<Row, Params, Answer>, 'pageSize' | 'params'>,
    Omit<PagedOptions, 'onRefresh'>,
    Omit<LongListProps<Row>, PagedStateProps> {
  keyOf: (row: Row) => unknown;
  /** What else the call is asked with. Other values begin the list anew. */
  params: Params;
  pageSize?: number;
}

/** All the rows of one call, for a list that nobody changes or searches. */
export const CallList = <Row extends object, Params extends object, Answer>(props: Props<Row, Params, Answer>) => {
  const { api, params, pageSize = 20, options, transformRes, keyOf, ...list } = props;
  const { pages, view, init, onRefresh } = useListUtils({ api, params, pageSize, options, transformRes, keyOf });
  const query = JSON.stringify(params);
  useLayoutEffect(() => void init(), [query, init]);
  return <PagedList {...list} pages={pages} view={view} onRefresh={onRefresh} />;
};
