import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';

interface Props {
  rate: number;
  onSelectRate: (rate: number) => void;
}

const rates = [1, 1.25, 1.5, 2];

/** Opens above its button. */
export const RateMenu = ({ rate, onSelectRate }: Props) => (
  <View role="radiogroup" aria-label="播放速度" style={styles.menu}>
    {rates.map((one) => (
      <PressArea
        key={one}
        role="radio"
        aria-checked={one === rate}
        onPress={() => onSelectRate(one)}
        style={styles.choice}
      >
        <Text style={[styles.text, one === rate && styles.chosen]}>{one}X</Text>
      </PressArea>
    ))}
    <View style={styles.tip} />
  </View>
);

const styles = Theme.createStyle({
  menu: {
    position: 'absolute',
    right: 16,
    bottom: 42 + Theme.BOTTOM_OFFSET,
    width: 64,
    height: 152,
    borderRadius: 10,
    justifyContent: 'space-around',
    backgroundColor: Theme.color_base_,
  },
  choice: { height: 36, alignItems: 'center', justifyContent: 'center' },
  text: { paddingHorizontal: 8, fontSize: 13, lineHeight: 26, color: Theme.color_background },
  chosen: { borderRadius: 13, overflow: 'hidden', fontWeight: '600', backgroundColor: Theme.color_theme },
  tip: {
    position: 'absolute',
    bottom: -4,
    alignSelf: 'center',
    width: 10,
    height: 10,
    transform: [{ rotate: '45deg' }],
    backgroundColor: Theme.color_base_,
    zIndex: -1,
  },
});
