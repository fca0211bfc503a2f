import { Toast } from '../../../components/overlay/Toast';
import { ApiClient } from '../../../framework/api/ApiClient';
import { currentPage } from '../../../framework/navigation/Page';
import { toastFailure } from '../../../utils/common/toastFailure';
import { showDaifaContactCard } from './showDaifaContactCard';

/** Contact options seldom change, so answers are cached. */
const CACHE = { maxCacheTimes: 20, expire: 300 };

/** Opens the contact options of the team that serves an order. */
export const contactTeam = async (id: number | string | undefined): Promise<void> => {
  if (!id) return Toast.info('无代发团队');
  const page = currentPage();
  Toast.loading('加载中', 10);
  try {
    const { data } = await ApiClient.warehouse.getTeam({ id: Number(id) }, { cache: CACHE });
    Toast.hide();
    return page.isInSight() ? await showDaifaContactCard(data) : undefined;
  } catch (error) {
    return toastFailure(error, '获取代发团队信息失败');
  }
};
