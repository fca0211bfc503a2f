import type { OwnStall, ShopDataCheck, StallChange, StallField } from '../../../framework/api/records/seller';

/** In the order in which the platform is told. */
const syncFields = ['item_shop_url', 'price_mode', 'price_formula', 'privilege_desc', 'item_user_nick'] as const;

/** What the owner makes of the settings until they leave them. */
export interface SyncDraft extends Pick<OwnStall, (typeof syncFields)[number]> {
  /** The record says it the other way round. */
  isOn: boolean;
}

export const toSyncDraft = (stall: OwnStall): SyncDraft => ({
  isOn: stall.syn_disable === 0,
  item_user_nick: stall.item_user_nick || '',
  item_shop_url: stall.item_shop_url || '',
  price_mode: stall.price_mode || '',
  price_formula: stall.price_formula || '',
  privilege_desc: stall.privilege_desc || '',
});

const reviewedFields: readonly StallField[] = ['syn_disable', ...syncFields];

/** The platform takes no further change until it has looked at the last. */
export const isUnderReview = (reviews: ShopDataCheck): boolean => reviewedFields.some((field) => reviews[field] === 0);

/** What is to be sent, if anything; or that something is missing without which nothing can follow a Taobao shop. */
export const findChanges = (stall: OwnStall, draft: SyncDraft): StallChange[] | 'incomplete' => {
  const stored = toSyncDraft(stall);
  if (draft.isOn && !(draft.item_user_nick && draft.item_shop_url && draft.price_mode)) return 'incomplete';
  if (draft.isOn === stored.isOn && (!draft.isOn || syncFields.every((field) => draft[field] === stored[field])))
    return [];
  // Who turns it off means nothing else.
  const source = draft.isOn ? draft : stored;
  return [
    { field: 'syn_disable', value: draft.isOn ? 0 : 1 },
    ...syncFields.filter((field) => draft[field]).map((field) => ({ field, value: source[field] }) as StallChange),
  ];
};
