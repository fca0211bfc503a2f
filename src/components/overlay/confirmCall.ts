import { Linking } from 'react-native';
import * as Theme from '../theme/Theme';
import { modalAlert } from './modalAlert';
import { Toast } from './Toast';

/** Opens the phone's dialler with the number. */
export const dial = async (phone: string): Promise<void> => {
  try {
    await Linking.openURL(`tel:${phone}`);
  } catch {
    Toast.fail('呼叫失败');
  }
};

/** Asks for confirmation before opening the phone's dialler. */
export const confirmCall = (phone: string): void =>
  modalAlert('', phone, [
    { text: '取消', style: Theme.commonStyles.top_view_title },
    { text: '呼叫', style: Theme.commonStyles.font_default_highlight, onPress: () => void dial(phone) },
  ]);
