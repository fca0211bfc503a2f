import { toFailure } from '../../../components/edit/failure';
import { Modal } from '../../../components/overlay/Modal';
import { Toast } from '../../../components/overlay/Toast';
import { Navigator } from '../../../framework/navigation/Navigator';
import { settingStyles } from '../../../parts/settings/settingStyles';
import { endLogin, clearUser } from '../signOut';

const logOut = async (): Promise<void> => {
  Toast.loading('登出中', 10);
  try {
    await endLogin();
  } catch (error) {
    const { msg, code = '' } = toFailure(error);
    Toast.fail(msg || `登出失败, 请重试 ${code}`, 1.5);
    return;
  }
  await Navigator.backToTab('Home');
  await Navigator.checkTransition();
  clearUser();
  Toast.success('登出成功', 1);
};

export const confirmLogOut = (): void =>
  Modal.alert('提示', '您确定要退出登录吗?', [
    { text: '取消' },
    { text: '确定', style: settingStyles.confirmBtnText, onPress: () => void logOut() },
  ]);
