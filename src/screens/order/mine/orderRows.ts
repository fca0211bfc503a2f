import type { OrderRecord, PackageLine, PackageRecord, SameTypeDetail } from '@/framework/api/records/order';

interface InOrder {
  key: string;
  order: OrderRecord;
}

interface InPackage extends InOrder {
  /** Of the package in its order, from 0. */
  packageIndex: number;
}

/** The rows of an order in a list. One row for the whole card would render too slowly while people scroll. */
export type OrderRow =
  | (InOrder & { kind: 'head' | 'foot' })
  | (InPackage & { kind: 'package'; pkg: PackageRecord })
  | (InPackage & { kind: 'goods'; line: PackageLine; group: SameTypeDetail })
  | (InPackage & { kind: 'more'; pieces: number });

const MAX_GOODS_ROWS = 3;

const packageRows = (order: OrderRecord, pkg: PackageRecord, packageIndex: number): OrderRow[] => {
  const groups = pkg.sameType.flatMap((line) => line.detail.map((group) => ({ line, group })));
  const inPackage = { order, packageIndex };
  const key = `${order.id} ${pkg.id}`;
  const pieces = groups.reduce((sum, { group }) => sum + (group.count || 0), 0);
  return [
    { ...inPackage, kind: 'package', key, pkg },
    ...groups
      .slice(0, MAX_GOODS_ROWS)
      .map((one, row): OrderRow => ({ ...inPackage, ...one, kind: 'goods', key: `${key} ${row}` })),
    ...(groups.length > MAX_GOODS_ROWS ? [{ ...inPackage, kind: 'more' as const, key: `${key} more`, pieces }] : []),
  ];
};

const rowsOfOrder = (order: OrderRecord): OrderRow[] => [
  { kind: 'head', key: `${order.id} head`, order },
  ...order.pkgs.flatMap((pkg, packageIndex) => packageRows(order, pkg, packageIndex)),
  { kind: 'foot', key: `${order.id} foot`, order },
];

/** Unchanged orders keep the same rows, so that only changed ones render again. */
const cachedRows = new WeakMap<OrderRecord, OrderRow[]>();

export const orderRows = (orders: readonly OrderRecord[]): OrderRow[] =>
  orders.flatMap((order) => {
    const rows = cachedRows.get(order) ?? rowsOfOrder(order);
    cachedRows.set(order, rows);
    return rows;
  });
