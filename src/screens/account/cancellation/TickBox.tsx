import { View } from 'react-native';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';

/** Only the mark: the element around it handles presses. */
export const TickBox = ({ isTicked, size }: { isTicked: boolean; size: number }) => (
  <View style={[styles.box, { width: size, height: size, borderRadius: size / 2 }, isTicked && styles.ticked]}>
    {isTicked && <ZIcon type={GLYPHS.tick} size={Math.round(size * 0.6)} color={Theme.color_background} />}
  </View>
);

const styles = Theme.createStyle({
  box: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderColor: '#CCCCCC' },
  ticked: { borderColor: Theme.color_hightlight, backgroundColor: Theme.color_hightlight },
});
