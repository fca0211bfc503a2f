import { Text } from 'react-native';
import { ApiClient } from '@/framework/api/ApiClient';
import type { SmsTemplate } from '@/framework/api/records/account';
import { currentPage } from '@/framework/navigation/Page';
import type { ScreenAccepting } from '@/framework/navigation/ScreenParams';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { monotonicNow } from '@/platform/monotonicClock';
import { SafeStateComp } from '../base/SafeStateComp';
import { PressArea } from '../form/PressArea';
import { Toast } from '../overlay/Toast';
import * as Theme from '../theme/Theme';
import { toFailure } from './failure';

export interface VerifyCodeProps {
  mobile?: string;
  template?: SmsTemplate;
  /** A check that must return true before a code is sent. */
  onCheck?: () => Promise<boolean>;
  /** Replaces the usual request for sending the code. */
  onResend?: () => Promise<unknown>;
  /** A code has just been sent: counts down from the start. */
  autoStart?: boolean;
  /** "info" is a line of text, anything else a small button. */
  type?: string;
  disabled?: boolean;
}

interface SendTo {
  /** The signed-in user's number when absent. */
  phone?: string;
  route?: ScreenAccepting<{ phone: string }>;
  template?: SmsTemplate;
}

interface State {
  timeValue: number;
  pending: boolean;
}

/** Seconds until another code may be sent. */
const WAIT = 60;
const SENT = '验证码已发送，请注意查收';

/** Sends a code again, at most once a minute. */
export class VerifyCode extends SafeStateComp<VerifyCodeProps, State> {
  /** Sends a code, then opens `route` with the phone number. Returns whether it was sent. */
  static onVerifyCodeSend = async ({ route, template = 'default', ...to }: SendTo): Promise<boolean> => {
    const phone = to.phone || Store.get(STATEKEYS.USER_INFO)?.tel;
    if (!phone) return false;
    const page = currentPage();
    try {
      Toast.loading('正在发送验证码', 10);
      await ApiClient.account.getSecureCode({ phone, template });
      Toast.hide();
      Toast.success(SENT, 1);
      if (route) page.to(route, { phone });
      return true;
    } catch (error) {
      const { msg, code = '' } = toFailure(error);
      Toast.fail(`${msg || '验证码发送失败, 请重试'}  ${code}`);
      return false;
    }
  };

  override state: State = { timeValue: 0, pending: false };

  private timer?: ReturnType<typeof setInterval>;

  override componentDidMount(): void {
    if (this.props.autoStart) this.startCountdown();
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    clearInterval(this.timer);
  }

  private startCountdown(): void {
    // Timers stop while the user reads the code in another app, so the remaining time is calculated from the clock.
    const end = monotonicNow() + WAIT * 1000;
    const count = (): void => {
      const timeValue = Math.max(0, Math.round((end - monotonicNow()) / 1000));
      this.setStateSafely({ timeValue });
      if (timeValue === 0) clearInterval(this.timer);
    };
    clearInterval(this.timer);
    this.timer = setInterval(count, 1000);
    count();
  }

  private isSending = false;

  getVerificationCode = async (): Promise<void> => {
    if (this.isSending) return;
    this.isSending = true;
    this.setStateSafely({ pending: true });
    const { onCheck } = this.props;
    try {
      if (!onCheck || (await onCheck())) await this.send();
    } catch (error) {
      const { msg, code = '' } = toFailure(error);
      Toast.fail(msg || `获取失败 ${code}`, 1);
    }
    this.isSending = false;
    this.setStateSafely({ pending: false });
  };

  private async send(): Promise<void> {
    const { mobile = '', template = 'default', onResend } = this.props;
    await (onResend ? onResend() : ApiClient.account.getSecureCode({ phone: mobile, template }));
    Toast.success(SENT, 1);
    if (!this.unmount) this.startCountdown();
  }

  private renderInfo() {
    const { timeValue } = this.state;
    if (timeValue > 0) return <Text style={styles.waiting}>{timeValue} 秒后重新获取验证码</Text>;
    return (
      <PressArea disabled={this.props.disabled} hitSlop={11} onPress={this.getVerificationCode} style={styles.again}>
        <Text style={styles.againText}>重新获取验证码</Text>
      </PressArea>
    );
  }

  override render() {
    const { type = 'info', disabled } = this.props;
    if (type === 'info') return this.renderInfo();
    const { timeValue } = this.state;
    const isActive = timeValue === 0 && !disabled;
    return (
      <PressArea disabled={!isActive} hitSlop={8} onPress={this.getVerificationCode} style={styles.chip}>
        <Text style={isActive ? Theme.commonStyles.font_base : Theme.commonStyles.top_view_base}>
          {timeValue > 0 ? `${timeValue}s后获取` : '获取验证码'}
        </Text>
      </PressArea>
    );
  }
}

const styles = Theme.createStyle({
  waiting: { ...Theme.commonStyles.font_button_text, fontVariant: ['tabular-nums'] },
  again: { alignSelf: 'flex-start' },
  againText: { fontSize: 16, lineHeight: 22, color: '#1890FF' },
  chip: {
    marginLeft: 2,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: Theme.radius_md,
    backgroundColor: Theme.color_background_gray,
  },
});
