import { Toast } from '@/components/overlay/Toast';
import { ApiClient } from '@/framework/api/ApiClient';
import type { ParamsOf } from '@/framework/navigation/ScreenParams';
import { checkShopFollowFromApi } from '@/utils/shop/checkShopFollowFromApi';
import { readShopViewDetail, type ShopViewDetail } from '@/utils/shop/getShopViewDetail';

/** The factory that makes for a flagship stall. */
export const fetchFactoryId = async ({ is_flagship, shop_id }: ShopViewDetail): Promise<number | undefined> => {
  if (!is_flagship || !shop_id) return undefined;
  try {
    const { data } = await ApiClient.factory.getFactoryList({ shopID: shop_id, page: 1, pageSize: 10 });
    return data.items[0]?.id;
  } catch (error) {
    console.log('档口工厂未读取', error);
    Toast.fail('档口工厂信息获取失败');
    return undefined;
  }
};

const textOf = (value: number | string | undefined): string | undefined =>
  value === undefined ? undefined : String(value);

/** A stall for its own page. */
export const fetchStall = ({
  id,
  zdid,
  channel,
  spm,
  slouching_keyword: keyword,
}: ParamsOf<'ROUTES_SHOP_DETAIL'>): Promise<ShopViewDetail> => {
  void checkShopFollowFromApi(id);
  return readShopViewDetail({ sid: id, zdid, keyword, channel: textOf(channel), spm });
};
