import { ApiClient } from '@/framework/api/ApiClient';
import { checkLogin } from '../user/checkLogin';

type Action = Parameters<typeof ApiClient.video.postActionRecord>[0];

/** Records what a signed-in user does with a goods video. Never fails, and never opens the login. */
export const video = async (
  gid: Action['goodsId'],
  sid: Action['shopId'],
  eventType: Action['eventType'],
  shareChannel?: Action['shareChannel'],
): Promise<void> => {
  try {
    if (!(await checkLogin())) return;
    const action = { goodsId: gid, shopId: sid, eventType, shareChannel };
    await ApiClient.video.postActionRecord(action, { disableRetry: true, isGotoLogin: false });
  } catch (error) {
    console.log('视频操作记录失败', error);
  }
};
