import type { Page } from '@/framework/api/records/paging';

/** Numbers in a query arrive as texts. */
export interface PageQuery {
  page?: number | string;
  pageSize?: number | string;
}

const PAGE_SIZE = 20;

/** One page of a list. Past the end it has no rows, but the right total. */
export const pageOf = <Row, Shown>(rows: readonly Row[], asked: PageQuery, show: (row: Row) => Shown): Page<Shown> => {
  const page = Number(asked.page) || 1;
  const pageSize = Number(asked.pageSize) || PAGE_SIZE;
  return {
    items: rows.slice((page - 1) * pageSize, page * pageSize).map(show),
    page,
    pageSize,
    pageCount: Math.ceil(rows.length / pageSize),
    total: rows.length,
  };
};
