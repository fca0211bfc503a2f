import { useRef } from 'react';
import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import { AppleButton } from '@/platform/apple/AppleButton';
import { monotonicNow } from '@/platform/monotonicClock';
import { hasQQLogin } from '@/utils/share/UMShare';
import { useHasApple } from '../useHasApple';
import { loginWithApple, qqLogin, thirdPartyLogins } from './thirdPartyLogins';

interface Props {
  /** Whether the user has agreed to the terms. Shows a hint if not. */
  checkConsent: () => boolean;
}

/** Milliseconds in which a second tap is ignored. */
const DOUBLE_TAP_TIME = 1000;

/** Buttons for signing in with a third-party account. */
export const ThirdPartyLoginBar = ({ checkConsent }: Props) => {
  const hasApple = useHasApple();
  const lastTap = useRef(0);
  const logins = hasQQLogin() ? [qqLogin, ...thirdPartyLogins] : thirdPartyLogins;

  const start = (login: () => Promise<void>): void => {
    if (!checkConsent() || monotonicNow() - lastTap.current < DOUBLE_TAP_TIME) return;
    lastTap.current = monotonicNow();
    void login();
  };

  return (
    <View style={styles.bar}>
      <Text style={styles.title}>- 第三方账号登录 -</Text>
      <View style={styles.buttons}>
        {(hasApple === undefined ? [] : logins).map(({ name, color, login }) => (
          <PressArea key={name} aria-label={`用${name}账号登录`} onPress={() => start(login)} style={styles.button}>
            <Text style={[styles.name, { color }]}>{name}</Text>
          </PressArea>
        ))}
      </View>
      {hasApple && (
        <View style={styles.apple}>
          <AppleButton onPress={() => start(loginWithApple)} />
        </View>
      )}
    </View>
  );
};

const styles = Theme.createStyle({
  // At the foot of the page, or below the form where there is no room for both.
  bar: {
    width: '100%',
    marginTop: 'auto',
    paddingTop: 32,
    paddingBottom: 16 + Theme.IPHONE_X_LANDSCOPE_BOTTOM,
  },
  title: { marginBottom: 16, fontSize: 12, lineHeight: 16, color: Theme.color_secondary, textAlign: 'center' },
  buttons: { height: 44, flexDirection: 'row', justifyContent: 'space-around' },
  apple: { marginTop: 16, alignItems: 'center' },
  button: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    borderWidth: 1,
    borderColor: Theme.color_gray,
  },
  name: { fontSize: 13, lineHeight: 18, fontWeight: Theme.text_weight_medium },
});
