import { Platform, Share } from 'react-native';
import type { SystemShare } from './types';

export const systemShare = {
  text: async (message) => {
    const { action } = await Share.share({ message });
    return action === Share.sharedAction;
  },
  pictures: async (files, text) => {
    const { default: Sheet } = await import('react-native-share');
    // With a text beside them, apps on iOS take the pictures one by one or not at all.
    const message = Platform.OS === 'android' ? text : undefined;
    const { success } = await Sheet.open({ urls: [...files], type: 'image/jpeg', message, failOnCancel: false });
    return success;
  },
} satisfies SystemShare;
