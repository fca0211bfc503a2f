import { Text, View } from 'react-native';
import { SixCharactorInput } from '@/components/edit/SixCharactorInput';
import { PressArea } from '@/components/form/PressArea';
import { openSheet } from '@/components/overlay/openSheet';
import { Toast } from '@/components/overlay/Toast';
import { SheetFrame } from '@/components/sheet/SheetFrame';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';

interface Props {
  close: (password?: string) => void;
}

export const PASSWORD_KEY = 'pay_password_input_sheet';
const TITLE = '输入支付密码';

const PasswordInputSheet = ({ close }: Props) => {
  const resetPassword = (): void => {
    const phone = Store.get(STATEKEYS.USER_INFO)?.tel;
    if (!phone) return Toast.info('请先绑定手机号');
    close();
    Navigator.to('ROUTES_PAYMENT_PASSWORD_RESET', { phone });
  };
  return (
    <SheetFrame title={TITLE} onClose={close} style={styles.sheet}>
      <View style={styles.cells}>
        <SixCharactorInput valueInvisible isFramed autoSubmit={(password) => close(password)} />
      </View>
      <PressArea hitSlop={12} onPress={resetPassword} style={styles.forgot}>
        <Text style={styles.link}>忘记密码?</Text>
      </PressArea>
    </SheetFrame>
  );
};

/** Resolves with the six digits, or undefined if the sheet is closed. They are never stored. */
export const promptPayPassword = (): Promise<string | undefined> =>
  openSheet({ modalKey: PASSWORD_KEY, role: 'dialog', label: TITLE }, (close) => <PasswordInputSheet close={close} />);

const styles = Theme.createStyle({
  sheet: { paddingBottom: 12 + Theme.BOTTOM_OFFSET },
  cells: { marginHorizontal: 24 },
  forgot: { alignSelf: 'center', marginTop: 16, marginBottom: 8 },
  link: { fontSize: 14, lineHeight: 20, color: Theme.color_system_btn },
});
