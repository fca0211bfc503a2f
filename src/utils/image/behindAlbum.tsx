import { CancellableWait } from '@/components/overlay/CancellableWait';
import { Toast } from '@/components/overlay/Toast';

/**
 * Opens the phone's album. What is chosen takes a while to come, and from iCloud it may never do so: a toast waits behind
 * the album. Undefined when people cancel that.
 */
export const behindAlbum = <Chosen,>(words: string, open: () => Promise<Chosen>): Promise<Chosen | undefined> => {
  const cancelled = new Promise<undefined>((resolve) =>
    Toast.loading(<CancellableWait words={words} onCancel={() => resolve(undefined)} />, 0),
  );
  return Promise.race([open(), cancelled]).finally(Toast.hide);
};
