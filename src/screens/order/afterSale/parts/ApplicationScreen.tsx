import { Toast } from '../../../../components/overlay/Toast';
import { PullScreen } from '../../../../parts/list/PullScreen';
import { askAgain } from '../../../../utils/common/askAgain';
import { toastFailure } from '../../../../utils/common/toastFailure';

/** The page of a refund or a return, which is read again whenever something may have changed. */
export abstract class ApplicationScreen<Application> extends PullScreen<'ROUTES_REFUND_DETAIL', Application> {
  protected id = String(this.navigationParams.id ?? '');

  override componentDidMount(): void {
    super.componentDidMount();
    this.hearChanges('orders', (_told, isBack) => isBack && this.lookAgain());
  }

  protected lookAgain = (): void => {
    if (this.state.subject) this.load().catch((error: unknown) => console.log('售后单未更新', error));
  };

  /** Sends a change and shows what has become of it. */
  protected change = async (send: () => Promise<unknown>, words: string): Promise<void> => {
    Toast.loading('加载中', 10);
    try {
      await send();
    } catch (error) {
      toastFailure(error, words);
      return this.lookAgain();
    }
    try {
      await askAgain(this.load);
      Toast.hide();
    } catch (error) {
      console.log('售后单未更新', error);
      Toast.info('已提交，请下拉刷新');
    }
    return undefined;
  };
}
