import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { Toast } from '@/components/overlay/Toast';
import * as Theme from '@/components/theme/Theme';
import { ApiClient } from '@/framework/api/ApiClient';
import { monotonicNow } from '@/platform/monotonicClock';
import { friendlyTipsForError } from '@/utils/common/friendlyTipsForError';
import { isPhoneNumber } from '@/utils/validators/Validators';

/** Milliseconds until a code may be sent again. */
const RESEND_DELAY = 60_000;

/** Seconds left. Timers stand still while the user reads the code in another app, so the clock counts. */
const useSecondsUntil = (end: number): number => {
  const [now, setNow] = useState(monotonicNow);
  const isOver = now >= end;
  useEffect(() => {
    if (isOver) return undefined;
    const timer = setInterval(() => setNow(monotonicNow()), 1000);
    return () => clearInterval(timer);
  }, [isOver]);
  // `now` may be from when the form was opened.
  return Math.ceil(Math.min(Math.max(0, end - now), RESEND_DELAY) / 1000);
};

/** Sends a code to the phone that stands in the field, at most once a minute. */
export const SmsButton = ({ phone }: { phone: string }) => {
  const [end, setEnd] = useState(0);
  const seconds = useSecondsUntil(end);

  const send = async (): Promise<void> => {
    if (!phone) return Toast.info('请输入手机号', 1);
    if (!isPhoneNumber(phone)) return Toast.info('手机号格式不对', 1);
    setEnd(monotonicNow() + RESEND_DELAY);
    try {
      await ApiClient.factory.getValiCode({ phoneNumber: phone });
      Toast.info('验证码发送成功');
    } catch (error) {
      setEnd(0);
      friendlyTipsForError(error, '验证码发送失败', true);
    }
    return undefined;
  };

  const isWaiting = seconds > 0;
  return (
    <PressArea hitSlop={6} disabled={isWaiting} onPress={send} style={[styles.button, isWaiting && styles.waiting]}>
      <Text style={[styles.text, isWaiting && styles.waitingText]}>
        {isWaiting ? `重新获取${seconds}s` : '获取验证码'}
      </Text>
    </PressArea>
  );
};

const styles = Theme.createStyle({
  button: {
    width: 96,
    height: 28,
    marginLeft: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 14,
    borderColor: Theme.color_base_,
  },
  waiting: { borderColor: Theme.companions.disabled, backgroundColor: Theme.companions.disabled },
  text: { fontSize: 12, lineHeight: 16, fontVariant: ['tabular-nums'], color: Theme.color_base_ },
  waitingText: { fontWeight: Theme.text_weight_medium, color: Theme.color_background },
});
