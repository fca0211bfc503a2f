import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';

interface Props {
  reason: string;
  /** Where the buyer may find something like it. */
  alternative?: { name: string; onPress: () => void };
}

export const ObstacleStrip = ({ reason, alternative }: Props) => (
  <View role="status" style={styles.strip}>
    <Text style={styles.reason}>{reason}</Text>
    {alternative && (
      <PressArea hitSlop={{ top: 2, bottom: 2 }} onPress={alternative.onPress} style={styles.wayOn}>
        <Text style={styles.name}>{alternative.name}</Text>
        <ZIcon type={GLYPHS.rightSmall} size={10} color={Theme.color_hightlight} marginLeft={2} />
      </PressArea>
    )}
  </View>
);

const styles = Theme.createStyle({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 40,
    backgroundColor: Theme.color_tip_bg,
  },
  reason: { ...Theme.commonStyles.font_tip_md },
  wayOn: { flexDirection: 'row', alignItems: 'center', height: 40, paddingHorizontal: 12 },
  name: { ...Theme.commonStyles.font_hightlight },
});
