import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { oldCopies } from '@/platform/photos/oldCopies';
import { removeOldDrafts } from './Draft';

const drafts = (): string =>
  Object.values(Store.get(STATEKEYS.TEMP_DRAFTS)?.forms ?? {})
    .map(({ text }) => text)
    .join();

/** Any page may be a form that shows them, except the one on which people clear the cache. */
const isPageOpen = (): boolean =>
  (Navigator.getNavigationState().routes ?? []).slice(1).some(({ name }) => name !== 'ROUTES_USER_SETTING_PAGE');

/** Copies of chosen pictures and videos that no draft and no open page needs any more. */
export const unusedCopies = {
  /** In bytes. */
  getSize: (): number => (isPageOpen() ? 0 : oldCopies.getSize(drafts())),
  discard: (): void => {
    removeOldDrafts();
    if (isPageOpen()) return;
    try {
      oldCopies.discard(drafts());
    } catch (error) {
      console.log('旧图片未清理', error);
    }
  },
};
