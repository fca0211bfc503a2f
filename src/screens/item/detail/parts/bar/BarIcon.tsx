import { Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';

interface BarIconProps {
  icon: string;
  name: string;
  isOn?: boolean;
  onPress: () => unknown;
}

export const BarIcon = ({ icon, name, isOn, onPress }: BarIconProps) => (
  <PressArea aria-pressed={isOn} onPress={onPress} style={styles.button}>
    <ZIcon type={icon} size={21} color={isOn ? Theme.color_hightlight : Theme.color_base_} />
    <Text style={styles.name}>{name}</Text>
  </PressArea>
);

const styles = Theme.createStyle({
  button: { flex: 1, height: 48, alignItems: 'center', justifyContent: 'center' },
  name: { ...Theme.commonStyles.font_brief_xs, color: Theme.color_base },
});
