import { Platform } from 'react-native';
import type { ShareOptions } from 'react-native-share';
import type { SheetOutcome, SystemShare } from './types';

const isAndroid = Platform.OS === 'android';

const open = async (content: ShareOptions): Promise<SheetOutcome> => {
  const { default: Sheet } = await import('react-native-share');
  const { success } = await Sheet.open({ ...content, failOnCancel: false });
  if (success) return 'shared';
  // Android reports every share as dismissed.
  return isAndroid ? 'handedOver' : 'cancelled';
};

export const systemShare = {
  text: (message) => open({ message }),
  pictures: (files, text) =>
    // With a text beside them, apps on iOS take the pictures one by one or not at all.
    open({ urls: [...files], type: 'image/jpeg', message: isAndroid ? text : undefined }),
} satisfies SystemShare;
