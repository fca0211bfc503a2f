import type { OwnStall, ShopDataCheck, StallChange, StallField } from '@/framework/api/records/seller';

/** In the order in which they are sent. */
const syncFields = ['item_shop_url', 'price_mode', 'price_formula', 'privilege_desc', 'item_user_nick'] as const;

/** The settings as edited; they are saved when the screen is closed. */
export interface SyncDraft extends Pick<OwnStall, (typeof syncFields)[number]> {
  /** The opposite of the record's `syn_disable`. */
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

/** No further change is accepted while one is under review. */
export const isUnderReview = (reviews: ShopDataCheck): boolean => reviewedFields.some((field) => reviews[field] === 0);

/** The changes to send; "incomplete" if a setting is missing that the sync needs. */
export const findChanges = (stall: OwnStall, draft: SyncDraft): StallChange[] | 'incomplete' => {
  const stored = toSyncDraft(stall);
  if (draft.isOn && !(draft.item_user_nick && draft.item_shop_url && draft.price_mode)) return 'incomplete';
  if (draft.isOn === stored.isOn && (!draft.isOn || syncFields.every((field) => draft[field] === stored[field])))
    return [];
  // Turning the sync off discards the other edits.
  const source = draft.isOn ? draft : stored;
  return [
    { field: 'syn_disable', value: draft.isOn ? 0 : 1 },
    ...syncFields.filter((field) => draft[field]).map((field) => ({ field, value: source[field] }) as StallChange),
  ];
};
