import type { GoodsDetail } from '@/framework/api/records/goods';
import { once } from '@/utils/common/once';
import { fetchGoodsRecord } from '@/utils/item/fetchGoodsRecord';

/** "95%棉 5%氨纶 | 220克", as far as it is known. */
export const fabricOf = ({ materials, weight }: Partial<GoodsDetail['data_extend']>): string => {
  const parts = (materials ?? []).filter(({ percentage }) => percentage > 0);
  const composition = parts.map(({ name, percentage }) => `${percentage}%${name}`).join(' ');
  return [composition, weight && `${weight}克`].filter(Boolean).join(' | ');
};

/** The fabric of a goods. Lists don't contain it, only the goods' own record. */
export const fetchFabric = async (gid: number): Promise<string> => {
  try {
    return await once(`fabric ${gid}`, async () => fabricOf((await fetchGoodsRecord(gid)).data_extend));
  } catch (error) {
    console.log('面料信息读取失败', error);
    return '';
  }
};
