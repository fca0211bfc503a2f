import { sentCount } from '../../framework/api/lists/sentCount';

interface Counted {
  items: readonly unknown[];
  /** The number of pages in the whole list, if the platform sends it. */
  pageCount?: number | null;
  total?: number | null;
}

/** A short page isn't the last one if the total is higher. */
export const isLastPage = ({ items, pageCount, total }: Counted, page: number, pageSize: number): boolean => {
  const sent = sentCount(items);
  if (sent === 0) return true;
  if (pageCount) return page >= pageCount;
  return total ? page * pageSize >= total : sent < pageSize;
};
