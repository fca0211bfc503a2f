/** What stalls are filtered by. */
export const ShopsFilterType = {
  site: 'site',
  market: 'market',
  main_seller: 'main_seller',
  service: 'service',
  floor: 'floor',
} as const;
export type ShopsFilterType = (typeof ShopsFilterType)[keyof typeof ShopsFilterType];

/** The chosen numbers of each kind; categories have texts. */
export interface ShopFilterValue {
  site: readonly number[];
  market: readonly number[];
  floor: readonly number[];
  main_seller: readonly string[];
  service: readonly number[];
}

export const emptyValue: ShopFilterValue = { site: [], market: [], floor: [], main_seller: [], service: [] };

/** What lies within something else goes with it. */
const within: Partial<Record<ShopsFilterType, Partial<ShopFilterValue>>> = {
  site: { market: [], floor: [], main_seller: [] },
  market: { floor: [] },
};

/** The selection after a press; one without a value stands for everything. */
export const pressBlock = (
  value: ShopFilterValue,
  block: ShopsFilterType,
  { id, isMultiple }: { id?: number | string; isMultiple: boolean },
): ShopFilterValue => {
  const held: readonly (number | string)[] = value[block];
  const others = held.filter((one) => one !== id);
  const chosen = id === undefined || others.length < held.length ? [] : [id];
  const list = isMultiple && id !== undefined ? [...others, ...chosen] : chosen;
  return { ...value, ...within[block], [block]: list };
};
