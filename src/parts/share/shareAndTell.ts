import { album } from '@/platform/album';
import { toastFailure } from '@/utils/common/toastFailure';
import { shareTo, showOutcome, type Outcome, type ShareContent } from './shareTo';
import type { SocialTarget } from './socialTargets';

/**
 * Shares to another firm's app, and tells people what has come of it; where a share earns points, `tell` does. Undefined
 * after a failure. A picture is deleted afterwards.
 */
export const shareAndTell = async (
  target: SocialTarget,
  content: ShareContent,
  tell: (outcome: Outcome) => unknown = showOutcome,
): Promise<Outcome | undefined> => {
  try {
    const outcome = await shareTo(target, content);
    // Nobody waits for their points.
    void tell(outcome);
    return outcome;
  } catch (error) {
    toastFailure(error, '分享失败, 请重试');
    return undefined;
  } finally {
    if (content.picture) album.deleteLater(content.picture);
  }
};
