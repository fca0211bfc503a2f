/** The sort orders for lists of factories; the last one shows only the user's collected ones. */
export const factoryOrders = [
  { sort: 'created', name: '综合排序' },
  { sort: 'intentionCount', name: '合作意向' },
  { sort: 'collect', name: '我的收藏' },
] as const;

export type FactorySort = (typeof factoryOrders)[number]['sort'];
