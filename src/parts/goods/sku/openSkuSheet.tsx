import type { ReactNode } from 'react';
import { openSheet } from '../../../components/overlay/openSheet';
import { toastFailure } from '../../../utils/common/toastFailure';
import { SkuSheetFrame } from './SkuSheetFrame';
import type { GoodsPreview } from './SkuSheetSkeleton';

interface Filled<Data> {
  /** What the sheet shows. */
  data: Data;
  content: ReactNode;
}

interface Options {
  modalKey?: string;
  onClose?: () => void;
  /** Stands in the sheet while it is filled. */
  preview?: GoodsPreview;
  /** Said when the sheet can't be filled and the failure has no words of its own. */
  failure: string;
}

/**
 * Opens a sheet's frame in the next frame of the screen and fills it once its code and data are there. Where that
 * fails the sheet closes again and says why. Answers the data, or nothing when it closed before.
 */
export const openSkuSheet = async <Data,>(
  { modalKey, onClose, preview, failure }: Options,
  fill: (close: () => void) => Promise<Filled<Data>>,
): Promise<Data | undefined> => {
  // Once it is gone, another sheet may bear its key.
  let close = (): void => undefined;
  const filling = fill(() => close());
  const content = filling.then(
    (filled) => filled.content,
    () => undefined,
  );
  // Hidden while its user signs in, the sheet has to live on: that is what `useRNModal` is for.
  const options = { modalKey, useRNModal: true, label: '选择颜色尺码' };
  const closed = openSheet<void>(options, (closeSheet) => {
    close = closeSheet;
    return <SkuSheetFrame modalKey={modalKey} preview={preview} content={content} onClose={closeSheet} />;
  }).then(() => {
    close = () => undefined;
    onClose?.();
  });
  try {
    const filled = await Promise.race([filling, closed]);
    return filled?.data;
  } catch (error) {
    close();
    toastFailure(error, failure);
    return undefined;
  }
};
