import { Text, View } from 'react-native';
import { SixCharactorInput } from '../../../components/edit/SixCharactorInput';
import { PressArea } from '../../../components/form/PressArea';
import { GLYPHS } from '../../../components/icon/GLYPHS';
import { ZIcon } from '../../../components/icon/ZIcon';
import { openSheet } from '../../../components/overlay/openSheet';
import { Toast } from '../../../components/overlay/Toast';
import * as Theme from '../../../components/theme/Theme';
import { Navigator } from '../../../framework/navigation/Navigator';
import { ROUTES } from '../../../framework/navigation/routeNames';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { Store } from '../../../framework/store/Store';

interface Props {
  close: (password?: string) => void;
}

const TITLE = '输入支付密码';

const PasswordInputSheet = ({ close }: Props) => {
  const forgot = (): void => {
    const phone = Store.get(STATEKEYS.USER_INFO)?.tel;
    if (!phone) return Toast.info('请先绑定手机号');
    close();
    Navigator.to(ROUTES.ROUTES_PAYMENT_PASSWORD_RESET, { phone });
  };
  return (
    <View style={styles.sheet}>
      <View style={styles.header}>
        <Text role="heading" style={Theme.commonStyles.font_title_lg}>
          {TITLE}
        </Text>
        <PressArea aria-label="关闭" onPress={() => close()} style={styles.close}>
          <ZIcon type={GLYPHS.close} size={18} color={Theme.color_base} />
        </PressArea>
      </View>
      <View style={styles.cells}>
        <SixCharactorInput valueInvisible isFramed autoSubmit={(password) => close(password)} />
      </View>
      <PressArea hitSlop={12} onPress={forgot} style={styles.forgot}>
        <Text style={styles.link}>忘记密码?</Text>
      </PressArea>
    </View>
  );
};

/** The six digits; nothing when the sheet is closed without them. They are kept nowhere. */
export const askPayPassword = (): Promise<string | undefined> =>
  openSheet({ modalKey: 'pay_password_input_sheet', role: 'dialog', label: TITLE }, (close) => (
    <PasswordInputSheet close={close} />
  ));

const styles = Theme.createStyle({
  sheet: {
    width: Theme.SCREEN_WIDTH,
    paddingBottom: 12 + Theme.BOTTOM_OFFSET,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: Theme.color_background,
  },
  header: { height: 52, alignItems: 'center', justifyContent: 'center' },
  close: {
    position: 'absolute',
    right: 0,
    top: 0,
    bottom: 0,
    width: 52,
    alignItems: 'center',
    justifyContent: 'center',
  },
  cells: { marginHorizontal: 24 },
  forgot: { alignSelf: 'center', marginTop: 16, marginBottom: 8 },
  link: { fontSize: 14, lineHeight: 20, color: Theme.color_system_btn },
});
