import { Linking } from 'react-native';
import * as Theme from '../theme/Theme';
import { modalAlert } from './modalAlert';
import { Toast } from './Toast';

/** Hands the number to the phone's dialler at once. */
export const dial = async (phone: string): Promise<void> => {
  try {
    await Linking.openURL(`tel:${phone}`);
  } catch {
    Toast.fail('呼叫失败');
  }
};

/** Asks before the number goes to the phone's dialler. */
export const confirmCall = (phone: string): void =>
  modalAlert('', phone, [
    { text: '取消', style: Theme.commonStyles.top_view_title },
    { text: '呼叫', style: Theme.commonStyles.font_default_highlight, onPress: () => void dial(phone) },
  ]);
