import { Toast } from '@/components/overlay/Toast';
import { clipboard } from '@/platform/clipboard';
import { friendlyTipsForError } from './friendlyTipsForError';

/** Puts a text on the clipboard and says so. */
export const copyText = async (text: string, done = '复制成功'): Promise<void> => {
  if (!text) return;
  try {
    await clipboard.setText(text);
    Toast.info(done);
  } catch (error) {
    friendlyTipsForError(error, '复制失败', true);
  }
};
