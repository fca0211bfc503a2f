import { Toast } from '../../components/overlay/Toast';
import { TopView } from '../../components/overlay/TopView';
import { ApiClient } from '../../framework/api/ApiClient';
import type { LiveRoom } from '../../framework/api/records/live';
import { liveItemStatus } from '../../framework/config/enums/messages';
import { currentPage } from '../../framework/navigation/Page';
import { toastFailure } from '../../utils/common/toastFailure';
import { ensureLogin } from '../../utils/user/ensureLogin';

/** Watching needs an account: the room greets people by name. */
export const enterLiveRoom = async ({ id, show_status }: Pick<LiveRoom, 'id' | 'show_status'>): Promise<void> => {
  if (await ensureLogin()) TopView.setLiveRoom({ id, show_status });
};

/** Opens a room's introduction: a text while it is live, otherwise its goods. */
export const toLiveDescById = async (live_id: number): Promise<void> => {
  const page = currentPage();
  Toast.loading('加载中');
  try {
    const { data } = await ApiClient.live.getNewLiveDesc({ live_id });
    Toast.hide();
    if (data.show_status === liveItemStatus.onLine) page.to('ROUTES_OLD_LIVE_INTRO', { id: live_id });
    else page.to('ROUTES_LIVE_INTRO', data);
  } catch (error) {
    toastFailure(error, '获取直播间数据失败');
  }
};
