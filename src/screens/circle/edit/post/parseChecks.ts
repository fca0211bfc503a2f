import type { NewsPostDetail } from '@/framework/api/records/post';

/** Why a post was refused, without what has been taken out of it since; empty when nothing is left. */
export const parseChecks = (checks: NewsPostDetail['check'], chosen: readonly string[]): string => {
  const reasons = checks.flatMap(({ img, reason }) => {
    if (!img) return [reason];
    const number = chosen.indexOf(img) + 1;
    return number > 0 ? [`第${number}张${reason}`] : [];
  });
  return reasons.length > 0 ? `审核不通过的原因：${reasons.join('；')}` : '';
};
