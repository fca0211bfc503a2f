import { Text, View } from 'react-native';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import * as Theme from '../theme/Theme';
import { modalHide, modalShow } from './modalShow';

interface ToastCustomOptions {
  type?: string;
  message: string;
  /** Milliseconds; 0 keeps the box until `hide`. */
  duration?: number;
}

const ICON_MAP: Record<string, { type: string; color: string }> = {
  warn: { type: GLYPHS.warning, color: '#222222' },
};

let closeTimer: ReturnType<typeof setTimeout> | undefined;

const hide = (): void => {
  clearTimeout(closeTimer);
  modalHide();
};

/** A pale box with an icon and a message in the middle of the screen. */
export const ToastCustom = {
  open({ type = '', message, duration = 2000 }: ToastCustomOptions): void {
    clearTimeout(closeTimer);
    if (duration !== 0) closeTimer = setTimeout(hide, duration);
    const icon = ICON_MAP[type];
    modalShow(
      { animationType: 'fade', backgroundColor: 'transparent', label: message },
      <View style={styles.box}>
        {icon && <ZIcon {...icon} size={44} style={styles.icon} />}
        <Text style={styles.message}>{message}</Text>
      </View>,
    );
  },
  hide,
};

const styles = Theme.createStyle({
  box: {
    width: 180,
    padding: 16,
    alignItems: 'center',
    borderRadius: 6,
    backgroundColor: 'rgba(255, 255, 255, 0.8)',
    zIndex: 1,
  },
  icon: { marginBottom: 12 },
  message: { fontSize: 14, lineHeight: 20, color: '#222222', textAlign: 'center' },
});
