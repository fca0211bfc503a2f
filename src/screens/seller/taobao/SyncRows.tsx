import type { ShopDataCheck } from '@/framework/api/records/seller';
import { StallRow } from '../profile/StallRow';
import { isUnderReview, type SyncDraft } from './syncDraft';

interface Props {
  draft: SyncDraft;
  reviews: ShopDataCheck;
  onLinkWangwang: () => unknown;
  onEditUrl: () => unknown;
  onEditRule: () => unknown;
}

/** The Taobao shop that a stall's goods are synced from, and the price rule. */
export const SyncRows = ({ draft, reviews, onLinkWangwang, onEditUrl, onEditRule }: Props) => {
  const disabled = isUnderReview(reviews);
  const rule = [reviews.price_mode, reviews.price_formula, reviews.privilege_desc];
  return (
    <>
      <StallRow
        title="旺旺"
        isReviewed
        value={draft.item_user_nick || '绑定'}
        isInReview={reviews.item_user_nick === 0}
        disabled={disabled}
        onPress={onLinkWangwang}
      />
      <StallRow
        title="淘宝店首页链接"
        isReviewed
        value={draft.item_shop_url || '填写'}
        isInReview={reviews.item_shop_url === 0}
        disabled={disabled}
        onPress={onEditUrl}
      />
      <StallRow
        title="批发价"
        isReviewed
        value={draft.privilege_desc || '设置'}
        isInReview={rule.some((review) => review !== 1)}
        disabled={disabled}
        onPress={onEditRule}
      />
    </>
  );
};
