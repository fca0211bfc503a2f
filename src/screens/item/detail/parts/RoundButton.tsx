import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';

interface Props {
  label: string;
  icon: string;
  /** A dark icon without a background; otherwise a white one on a dark circle, for pictures. */
  isOnWhite?: boolean;
  onPress: () => void;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export const RoundButton = ({ label, icon, isOnWhite, onPress, children, style }: Props) => (
  <PressArea aria-label={label} onPress={onPress} style={[styles.button, style]}>
    <View style={[styles.circle, !isOnWhite && styles.dark]}>
      <ZIcon type={icon} size={18} color={isOnWhite ? Theme.color_base_ : Theme.color_background} />
    </View>
    {children}
  </PressArea>
);

const styles = Theme.createStyle({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  circle: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center', borderRadius: 16 },
  dark: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
});
