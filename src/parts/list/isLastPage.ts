interface Counted {
  items: readonly unknown[];
  /** Of the whole list, where the platform tells. */
  pageCount?: number | null;
  total?: number | null;
}

/** A short page needn't be the last as long as more are counted: records that can't be read are left out of it. */
export const isLastPage = ({ items, pageCount, total }: Counted, page: number, pageSize: number): boolean => {
  if (items.length === 0) return true;
  if (pageCount) return page >= pageCount;
  return total ? page * pageSize >= total : items.length < pageSize;
};
