/** One page of a list; pages count from 1. */
export interface Page<Row> {
  items: Row[];
  page: number;
  pageSize: number;
  pageCount: number;
  total: number;
}

/** What a paged call asks with. */
export interface PageQuery {
  page: number;
  pageSize: number;
}

/** An answer that holds a whole list. */
export interface Items<Row> {
  items: Row[];
}
