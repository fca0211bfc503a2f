import type { TimeAway } from '../../../../components/base/subscribeToChanges';
import { Toast } from '../../../../components/overlay/Toast';
import type { RouteName } from '../../../../framework/navigation/routeNames';
import { PullScreen } from '../../../../parts/list/PullScreen';
import { retryOnNetworkError } from '../../../../utils/common/retryOnNetworkError';
import { toastFailure } from '../../../../utils/common/toastFailure';

/** The page of a refund or a return, which is read again whenever something may have changed. */
export abstract class ApplicationScreen<
  Application,
  Name extends RouteName = 'ROUTES_REFUND_DETAIL',
> extends PullScreen<Name, Application> {
  protected override maxAway(): TimeAway {
    return 'a moment';
  }

  protected lookAgain = (): void => {
    if (this.subject) this.load().catch((error: unknown) => console.log('售后单未更新', error));
  };

  /** Sends a change and shows what has become of it. */
  protected change = async (
    send: () => Promise<unknown>,
    words: string,
    { waiting = '加载中', done }: { waiting?: string; done?: string } = {},
  ): Promise<void> => {
    Toast.loading(waiting, 10);
    try {
      await send();
    } catch (error) {
      toastFailure(error, words);
      return this.lookAgain();
    }
    try {
      await retryOnNetworkError(this.load);
      if (done) Toast.success(done);
      else Toast.hide();
    } catch (error) {
      console.log('售后单未更新', error);
      Toast.info('已提交，请下拉刷新');
    }
    return undefined;
  };
}
