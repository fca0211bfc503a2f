import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useKeyboardShown } from '@/components/bottombar/useKeyboardShown';
import { CheckBox } from '@/components/form/CheckBox';
import * as Theme from '@/components/theme/Theme';

interface Props {
  /** The switch for the QR code above the buttons, if there is one. */
  code?: { name: string; isShown: boolean; onToggle: () => void };
  children: ReactNode;
}

/** The buttons of a share screen, hidden while the keyboard is open. */
export const ShareFooter = ({ code, children }: Props) =>
  useKeyboardShown() ? null : (
    <View style={styles.foot}>
      {code && (
        <View style={styles.code}>
          <CheckBox checked={code.isShown} label={code.name} onChange={code.onToggle} />
        </View>
      )}
      <View style={styles.buttons}>{children}</View>
    </View>
  );

const styles = Theme.createStyle({
  foot: {
    paddingBottom: Theme.IPHONE_X_LANDSCOPE,
    ...Theme.borderStyle.border_shallow_top,
    backgroundColor: Theme.color_background,
  },
  code: { height: 40, justifyContent: 'center', paddingHorizontal: 10 },
  buttons: { flexDirection: 'row', height: 48, marginBottom: 4, paddingHorizontal: 12 },
});
