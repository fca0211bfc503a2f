import { Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';

export const TorchButton = ({ isOn, onPress }: { isOn: boolean; onPress: () => void }) => (
  <PressArea role="switch" aria-checked={isOn} aria-label="手电灯" onPress={onPress} style={styles.button}>
    <ZIcon type={GLYPHS.torch} size={28} color={isOn ? Theme.color_hightlight : Theme.color_background} />
    {!isOn && <Text style={Theme.commonStyles.desc_text_white}>点击开启手电灯</Text>}
  </PressArea>
);

const styles = Theme.createStyle({
  button: { minWidth: 44, minHeight: 44, padding: 8, alignItems: 'center' },
});
