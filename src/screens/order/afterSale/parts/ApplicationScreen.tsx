import { AppState } from 'react-native';
import { Toast } from '../../../../components/overlay/Toast';
import { PullScreen } from '../../../../parts/list/PullScreen';
import { toastFailure } from '../../../../utils/common/toastFailure';
import { updateOrderDetail } from '../../../../utils/order/orderRefresh';

/** The page of a refund or a return, which is read again whenever something may have changed. */
export abstract class ApplicationScreen<Application> extends PullScreen<'ROUTES_REFUND_DETAIL', Application> {
  protected id = String(this.navigationParams.id ?? '');
  private stopListening: (() => void)[] = [];

  override componentDidMount(): void {
    super.componentDidMount();
    const phone = AppState.addEventListener('change', (state) => state === 'active' && this.lookAgain());
    const stop = this.props.navigation?.addListener('focus', this.lookAgain);
    this.stopListening = [() => phone.remove(), ...(stop ? [stop] : [])];
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    for (const stop of this.stopListening) stop();
  }

  protected lookAgain = (): void => {
    if (this.state.subject) this.load().catch((error: unknown) => console.log('售后单未更新', error));
  };

  /** Sends a change and shows what has become of it, also where the answer got lost. */
  protected change = async (send: () => Promise<unknown>, words: string): Promise<void> => {
    Toast.loading('加载中', 10);
    try {
      await send();
      await this.load();
      Toast.hide();
    } catch (error) {
      toastFailure(error, words);
      this.lookAgain();
    }
    updateOrderDetail();
  };
}
