import type { PostSubject } from './PostSubject';

/**
 * The index at which a refused picture was removed: the next new one fills it, so that the others keep their positions.
 * Undefined if none was removed.
 */
export const findGap = (
  { chosen: posted, checks }: Pick<PostSubject, 'chosen' | 'checks'>,
  chosen: readonly string[],
): number | undefined => {
  const gaps = posted.flatMap((url, index) =>
    !chosen.includes(url) && checks.some(({ img }) => img === url) ? [index] : [],
  );
  const added = chosen.filter((url) => !posted.includes(url)).length;
  return gaps[added];
};
