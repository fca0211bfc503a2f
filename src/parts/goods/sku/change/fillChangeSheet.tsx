import { getItemSku } from '@/utils/item/getItemSku';
import type { SkuChangeOptions, SkuOption } from '../showSaleAttrSheet';
import { SaleAttrSheet } from './SaleAttrSheet';

const skusOf = async ({ skus, gid }: SkuChangeOptions): Promise<SkuOption[]> => {
  if (skus?.length) return skus;
  if (gid === undefined) return [];
  return (await getItemSku(gid)).items ?? [];
};

/** Loads the colours and sizes unless the caller provides them. */
export const fillChangeSheet = async (options: SkuChangeOptions, onClose: () => void) => {
  const skus = await skusOf(options);
  if (skus.length === 0) throw new Error('该宝贝没有其它的颜色尺码了');
  return { data: skus, content: <SaleAttrSheet {...options} skus={skus} onClose={onClose} /> };
};
