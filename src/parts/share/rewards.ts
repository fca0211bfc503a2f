import { Toast } from '@/components/overlay/Toast';
import { ApiClient } from '@/framework/api/ApiClient';
import { updatePointsInfo } from '@/utils/user/updatePointsInfo';
import { isDone, showOutcome, type Outcome } from './shareTo';

interface Reward {
  points?: number;
  shopID: number;
}

/** Requests the points for a share, and shows the result. */
const finish =
  (claimReward: () => Promise<Reward>) =>
  async (outcome: Outcome): Promise<void> => {
    if (!isDone(outcome)) return showOutcome(outcome);
    const reward = await claimReward().catch((error: unknown) => console.log('分享积分未到账', error));
    if (reward) void updatePointsInfo(reward.shopID);
    const points = reward?.points ?? 0;
    if (outcome === 'shared') Toast.success(points > 0 ? `分享成功\n积分 +${points}` : '分享成功');
    else if (points > 0) Toast.success(`积分 +${points}`);
    return undefined;
  };

/** The server decides which shares earn points: those of the user's own stalls. */
export const finishGoodsShare = (gid = 0) =>
  finish(async () => (await ApiClient.points.shareGood({ goodsID: gid })).data);

export const finishShopShare = (sid: number) =>
  finish(async () => ({ ...(await ApiClient.points.shareShop({ shopID: sid })).data, shopID: sid }));
