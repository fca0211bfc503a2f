import { ApiClient } from '@/framework/api/ApiClient';
import { getAppCofigSync } from '@/framework/config/appConfig';
import type { LoadedGoods } from '@/utils/item/LoadedGoods';
import type { CloudDisk } from '../GoodsPage';

/** The folder with the goods' pictures; of some stalls the stall's own folder stands in. */
export const fetchDiskInfo = async ({
  sid,
  data_extend,
}: Pick<LoadedGoods, 'sid'> & Partial<LoadedGoods>): Promise<CloudDisk | undefined> => {
  const { link, password } = data_extend?.cloudDrive ?? {};
  if (link || !getAppCofigSync().showShopDrive?.includes(sid)) return { link: link ?? '', password: password ?? '' };
  try {
    const { data } = await ApiClient.shop_data.getShopResource({ sid });
    return { link: data?.link ?? '', password: data?.password ?? '' };
  } catch (error) {
    console.log('获取网盘信息失败', error);
    return undefined;
  }
};
