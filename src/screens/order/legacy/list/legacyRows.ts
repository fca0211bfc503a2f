import type { LegacyOrder, LegacyOrderGoods } from '@/framework/api/records/legacyOrder';

/** The rows of an older order in a list. */
export type LegacyRow = { key: string; order: LegacyOrder } & (
  | { kind: 'head' | 'foot' }
  | { kind: 'goods'; line: LegacyOrderGoods }
  | { kind: 'more'; isOpen: boolean }
);

const MAX_GOODS_ROWS = 3;

/** `isOpen` is true for orders that show all of their goods. */
export const legacyRows = (orders: readonly LegacyOrder[], isOpen: (id: string) => boolean): LegacyRow[] =>
  orders.flatMap((order): LegacyRow[] => {
    const { list, common_params } = order;
    const id = common_params.order_id;
    return [
      { kind: 'head', key: `${id} head`, order },
      ...list
        .slice(0, isOpen(id) ? undefined : MAX_GOODS_ROWS)
        .map((line): LegacyRow => ({ kind: 'goods', key: `${id} ${line.order_son_id}`, order, line })),
      ...(list.length > MAX_GOODS_ROWS
        ? [{ kind: 'more' as const, key: `${id} more`, order, isOpen: isOpen(id) }]
        : []),
      { kind: 'foot', key: `${id} foot`, order },
    ];
  });
