import { SafeStateComp } from '@/components/base/SafeStateComp';
import { Toast } from '@/components/overlay/Toast';
import { SheetFrame } from '@/components/sheet/SheetFrame';
import * as Theme from '@/components/theme/Theme';
import points_share_good from '@/components/vosk-img/points_share_good.png';
import points_share_shop from '@/components/vosk-img/points_share_shop.png';
import points_sign from '@/components/vosk-img/points_sign.png';
import { ApiClient } from '@/framework/api/ApiClient';
import type { TodayTasks } from '@/framework/api/records/points';
import { sendOnce } from '@/utils/pending/sendOnce';
import { toastFailure } from '@/utils/common/toastFailure';
import { updatePointsInfo } from '@/utils/user/updatePointsInfo';
import { LoadMoreFailed } from '../list/LoadMoreFailed';
import { Resource } from '../loading/Resource';
import { TaskRow, type TaskWords } from './TaskRow';
import { fetchTodayTasks, isDone } from './todayTasks';

export type Sharing = Exclude<keyof TodayTasks, 'sign'>;

interface Props {
  shopId: number;
  /** With what should be shared, or undefined when the card is only closed. */
  onClose: (sharing?: Sharing) => void;
}

const words: Record<keyof TodayTasks, TaskWords> = {
  sign: {
    icon: points_sign,
    title: '每日签到',
    about: (points) => `今日签到得${points}分`,
    open: '签到',
    done: '已签到',
  },
  shareShop: {
    icon: points_share_shop,
    title: '每日分享店铺',
    about: (points) => `分享档口主页或档口名片，分享一次得${points}分`,
    open: '去分享',
    done: '已完成',
  },
  shareGoods: {
    icon: points_share_good,
    title: '每日分享商品',
    about: (points) => `进商品详情页进行分享，分享一次得${points}分`,
    open: '去分享',
    done: '已完成',
  },
};

/** The tasks that earn a stall points today. */
export class DailyTasksCard extends SafeStateComp<Props> {
  private tasks = new Resource<TodayTasks>(() => fetchTodayTasks(this.props.shopId), {
    failureWords: '获取每日任务失败, 请重试',
  });

  override componentDidMount(): void {
    this.connect(this.tasks);
  }

  private send = (): Promise<unknown> => {
    const { shopId: shopID } = this.props;
    return sendOnce<unknown>({
      name: `sign in for points ${shopID}`,
      send: () => ApiClient.points.sign({ shopID }),
      find: async () => isDone((await fetchTodayTasks(shopID)).sign),
    });
  };

  private sign = async (): Promise<void> => {
    Toast.loading('签到中', 10);
    try {
      await this.send();
      Toast.success('签到成功');
    } catch (error) {
      toastFailure(error, '签到失败，请下拉刷新');
      return;
    }
    void updatePointsInfo(this.props.shopId);
    await this.tasks.refresh();
  };

  override render() {
    const { onClose } = this.props;
    const { value: tasks, failure } = this.tasks.view;
    return (
      <SheetFrame title="攒积分" onClose={onClose} style={styles.sheet}>
        <TaskRow words={words.sign} task={tasks?.sign} onPress={this.sign} />
        <TaskRow words={words.shareShop} task={tasks?.shareShop} onPress={() => onClose('shareShop')} />
        <TaskRow isLast words={words.shareGoods} task={tasks?.shareGoods} onPress={() => onClose('shareGoods')} />
        {failure && <LoadMoreFailed onRetry={() => void this.tasks.refresh()} />}
      </SheetFrame>
    );
  }
}

const styles = Theme.createStyle({ sheet: { paddingBottom: 16 + Theme.IPHONE_X_LANDSCOPE } });
