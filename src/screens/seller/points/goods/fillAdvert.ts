import { ApiClient } from '@/framework/api/ApiClient';
import type { GoodsRow } from '@/framework/api/records/goods';
import { sendOnce } from '@/utils/pending/sendOnce';
import { toldRows } from '@/utils/pending/toldRows';
import { AdStatus } from '../adStatus';

interface AdvertChoice {
  shopID: number;
  buyRecordID: number;
  goods: GoodsRow;
  picture: string;
}

/** Puts a goods into a bought advert slot, which can't be changed afterwards. */
export const fillAdvert = async ({ shopID, buyRecordID, goods, picture }: AdvertChoice): Promise<void> => {
  const request = { shopID, buyRecordID, goodsID: Number(goods.gid), resAddress: picture };
  // A second phone may have filled the slot with something else.
  const find = async (sentNo: string): Promise<object | undefined> => {
    const { data } = await ApiClient.points.getBoughtAdRecords({ shopID, page: 1, pageSize: 50 });
    return toldRows(data.items).find(
      ({ id, status, itemNo }) =>
        id === buyRecordID && status !== AdStatus.waitProccess && String(itemNo ?? '') === sentNo,
    );
  };
  await sendOnce<object, string>({
    name: `fill advert ${buyRecordID}`,
    send: () => ApiClient.points.onshelfAd(request),
    find,
    note: String(goods.item_no ?? ''),
    content: request,
    ifOtherExists: '广告位已按上一次的选择上架，不支持更改',
  });
};
