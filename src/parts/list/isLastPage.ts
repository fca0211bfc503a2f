interface Counted {
  items: readonly unknown[];
  /** The number of pages in the whole list, if the platform sends it. */
  pageCount?: number | null;
  total?: number | null;
}

/** A short page isn't the last one if the total is higher: unreadable records are left out of it. */
export const isLastPage = ({ items, pageCount, total }: Counted, page: number, pageSize: number): boolean => {
  if (items.length === 0) return true;
  if (pageCount) return page >= pageCount;
  return total ? page * pageSize >= total : items.length < pageSize;
};
