/** One page of a list; pages count from 1. */
export interface Page<Row> {
  items: Row[];
  page: number;
  pageSize: number;
  pageCount: number;
  total: number;
}

/** The parameters of a paged call. */
export interface PageQuery {
  page: number;
  pageSize: number;
}

/** An answer with a complete list. */
export interface Items<Row> {
  items: Row[];
}
