interface Counted {
  items: readonly unknown[];
  /** Of the whole list, where the platform tells. */
  total?: number | null;
}

/** A short page needn't be the last as long as more are counted: records that can't be read are left out of it. */
export const isLastPage = ({ items, total }: Counted, page: number, pageSize: number): boolean =>
  items.length === 0 || (total ? page * pageSize >= total : items.length < pageSize);
