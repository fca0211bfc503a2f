import { Toast } from '../../components/overlay/Toast';
import { ApiClient } from '../../framework/api/ApiClient';
import { updatePointsInfo } from '../../utils/user/updatePointsInfo';
import { tellOutcome, type Outcome } from './deliver';

/** A share has been made, whatever comes of its points. */
const thank = async (asked: Promise<{ points?: number; shopID: number }>): Promise<void> => {
  try {
    const { points = 0, shopID } = await asked;
    void updatePointsInfo(shopID);
    Toast.success(`分享成功\n积分 +${points}`);
  } catch (error) {
    console.log('分享积分未到账', error);
    Toast.success('分享成功');
  }
};

/** The server decides which shares earn points: those of the user's own stalls. */
export const rewardGoods = (gid = 0): Promise<void> =>
  thank(ApiClient.points.shareGood({ goodsID: gid }).then(({ data }) => data));

const rewardShop = (shopID: number): Promise<void> =>
  thank(ApiClient.points.shareShop({ shopID }).then(({ data }) => ({ ...data, shopID })));

/** What is said once a stall was passed on, or wasn't. */
export const finishShopShare = (shopID: number) => (outcome: Outcome) =>
  outcome === 'shared' ? rewardShop(shopID) : tellOutcome(outcome);
