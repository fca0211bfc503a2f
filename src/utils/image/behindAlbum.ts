import { Toast } from '../../components/overlay/Toast';

/** Opens the phone's album. What is chosen takes a while to come, from iCloud above all: a toast waits behind it. */
export const behindAlbum = <Chosen>(text: string, open: () => Promise<Chosen>): Promise<Chosen> => {
  Toast.loading(text, 0);
  return open().finally(Toast.hide);
};
