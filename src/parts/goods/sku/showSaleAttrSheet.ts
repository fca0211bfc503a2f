import type { ItemSkuLine } from '@/framework/api/records/goods';
import { openSkuSheet } from './openSkuSheet';

/** A colour and size to choose from. Prices are in yuan, `num` is the stock. */
export type SkuOption = Omit<ItemSkuLine, 'sku_id'>;

export interface SkuChange {
  color: string;
  size: string;
  /** The chosen count. */
  num: number;
  /** The chosen line. */
  sku: SkuOption;
}

export interface SkuChangeOptions {
  /** All colours and sizes of the goods; without them the sheet loads those of `gid`. */
  skus?: SkuOption[];
  gid?: number;
  /** Shown where no line has a picture. */
  img?: string;
  num?: number;
  defaultColor?: string;
  defaultSize?: string;
  onConfirm: (choice: SkuChange) => void;
  onClose?: () => void;
}

/**
 * Opens the sheet that changes one line's colour, size and count:
 * `void showSaleAttrSheet({ gid, img, skus, num, defaultColor, defaultSize, onConfirm: ({ color, size, num }) => … })`.
 * It changes nothing itself and never fails. Returns the lines that it shows, or undefined if it can't show any.
 */
export const showSaleAttrSheet = (options: SkuChangeOptions): Promise<SkuOption[] | undefined> =>
  openSkuSheet(
    { onClose: options.onClose, preview: { picture: options.img }, failure: '获取宝贝skus失败' },
    async (close) => {
      const { fillChangeSheet } = await import('./change/fillChangeSheet');
      return fillChangeSheet(options, close);
    },
  );
