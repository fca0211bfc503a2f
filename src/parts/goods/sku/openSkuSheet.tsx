import type { ReactNode } from 'react';
import { openSheet } from '@/components/overlay/openSheet';
import { toastFailure } from '@/utils/common/toastFailure';
import { SkuSheetFrame } from './SkuSheetFrame';
import type { GoodsPreview } from './SkuSheetSkeleton';

interface Filled<Data> {
  /** The data that the sheet shows. */
  data: Data;
  content: ReactNode;
}

interface Options {
  modalKey?: string;
  onClose?: () => void;
  /** Shown in the sheet while it loads. */
  preview?: GoodsPreview;
  /** The error message when the failure has none of its own. */
  failure: string;
}

/**
 * Opens a sheet's frame at once and fills it when its code and data have loaded. If that fails, closes the sheet and
 * shows the error. Returns the data, or undefined if the sheet was closed before.
 */
export const openSkuSheet = async <Data,>(
  { modalKey, onClose, preview, failure }: Options,
  fill: (close: () => void) => Promise<Filled<Data>>,
): Promise<Data | undefined> => {
  // After the sheet has closed, another one may use the same key.
  let close = (): void => undefined;
  const filling = fill(() => close());
  const content = filling.then(
    (filled) => filled.content,
    () => undefined,
  );
  const closed = openSheet<void>({ modalKey, label: '选择颜色尺码' }, (closeSheet) => {
    close = closeSheet;
    return <SkuSheetFrame preview={preview} content={content} onClose={closeSheet} />;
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
