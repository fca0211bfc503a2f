import type { PostSubject } from './PostSubject';

/**
 * Where a refused picture stood that has been taken out: the next new one takes its place, and the others keep theirs.
 * Nothing where none is missing.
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
