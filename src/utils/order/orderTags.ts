import type { ConfirmGoods } from '@/framework/api/records/cart';
import { ECreateOrderGoodsTag } from '@/framework/config/enums/goods';

/* Extra services of the dropship team, stored as tags of each line. */

type Tagged = Pick<ConfirmGoods, 'orderTags'>;

export const checkCartGoodsWithOrderTag = (line: Tagged | null | undefined, tag: string): boolean =>
  line?.orderTags?.includes(tag) ?? false;

export const checkIsQualityCheckedGoods = (line: Tagged | null | undefined): boolean =>
  checkCartGoodsWithOrderTag(line, ECreateOrderGoodsTag.CheckQuality);

/** Whether all lines carry a tag, and how many pieces do. */
export const getGoodsTagsCheckInfo = (
  lines: readonly (Tagged & Pick<ConfirmGoods, 'count'>)[] | null | undefined,
  tag: string,
): { isAllChecked: boolean; checkedCount?: number } => {
  if (!lines) return { isAllChecked: false };
  const tagged = lines.filter((line) => checkCartGoodsWithOrderTag(line, tag));
  return {
    isAllChecked: tagged.length === lines.length,
    checkedCount: tagged.reduce((sum, { count }) => sum + count, 0),
  };
};

/** A copy of the line with the tag, or without it. */
export const setDaifaCarGoodsTags = <Line extends Tagged>(line: Line, tag: string, action: 'add' | 'delete'): Line => {
  const tags = line.orderTags ?? [];
  if (action === 'add') return { ...line, orderTags: [...new Set([...tags, tag])].filter(Boolean) };
  return { ...line, orderTags: action === 'delete' ? tags.filter((own) => own !== tag) : tags };
};
