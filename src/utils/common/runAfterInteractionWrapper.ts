import { afterInteractions } from '@/components/base/afterInteractions';

/** Runs work once no screen moves any more, and waits for it. Its failure reaches the caller. */
export const runAfterInteractionWrapper = async (work: () => unknown): Promise<true> => {
  await afterInteractions();
  await work();
  return true;
};
