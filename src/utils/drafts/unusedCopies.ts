import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { oldCopies } from '../../platform/photos/oldCopies';

const drafts = (): string => Object.values(Store.get(STATEKEYS.TEMP_DRAFTS)?.forms ?? {}).join();

/** Copies of chosen pictures and videos that no draft needs any more. */
export const unusedCopies = {
  /** In bytes. */
  getSize: (): number => oldCopies.getSize(drafts()),
  discard: (): void => {
    try {
      oldCopies.discard(drafts());
    } catch (error) {
      console.log('旧图片未清理', error);
    }
  },
};
