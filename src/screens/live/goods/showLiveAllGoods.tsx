import { modalShow } from '@/components/overlay/modalShow';
import { Toast } from '@/components/overlay/Toast';
import { ApiClient } from '@/framework/api/ApiClient';
import type { GoodsRow } from '@/framework/api/records/goods';
import { toastFailure } from '@/utils/common/toastFailure';
import { LIVE_ALL_GOODS, LiveAllGoodsSheet } from './LiveAllGoodsSheet';

const fetchGoods = async (id: number): Promise<readonly GoodsRow[] | undefined> => {
  Toast.loading('加载中', 10);
  try {
    const { data } = await ApiClient.live.getLiveDetail({ id });
    Toast.hide();
    return data.goods_list;
  } catch (error) {
    toastFailure(error, '获取全部商品失败');
    return undefined;
  }
};

/** Shows all that a room sells, over its running video. */
export const showLiveAllGoods = async (liveId: number, goodsList: readonly GoodsRow[]): Promise<void> => {
  const goods = goodsList.length > 0 ? goodsList : await fetchGoods(liveId);
  if (!goods) return;
  if (goods.length === 0) return Toast.info('暂无商品', 1);
  modalShow(
    {
      modalKey: LIVE_ALL_GOODS,
      backgroundColor: 'transparent',
      animationType: 'slide',
      contentWrapperStyle: { paddingBottom: 0 },
      label: '全部商品',
    },
    <LiveAllGoodsSheet goodList={goods} />,
  );
};
