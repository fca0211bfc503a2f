import { Text, View } from 'react-native';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';

export const StickerTip = () => (
  <View style={styles.tip}>
    <ZIcon type={GLYPHS.info} size={14} color={Theme.color_system_btn} marginRight={8} />
    <Text style={styles.words}>代发提醒您：退货时请把贴纸也寄回,否则不给予退货。</Text>
  </View>
);

const styles = Theme.createStyle({
  tip: {
    minHeight: 40,
    paddingHorizontal: 16,
    paddingVertical: 8,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: Theme.color_background,
  },
  words: { flex: 1, fontSize: 12, lineHeight: 18, color: Theme.color_base_ },
});
