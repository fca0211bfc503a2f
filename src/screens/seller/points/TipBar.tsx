import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';

/** A hint to the owner at the top of a page. */
export const TipBar = ({ children, fontSize = 13 }: { children: ReactNode; fontSize?: number }) => (
  <View style={styles.bar}>
    <ZIcon type={GLYPHS.info} size={14} color={Theme.color_tips} style={styles.icon} />
    <Text style={[styles.words, { fontSize }]}>{children}</Text>
  </View>
);

const styles = Theme.createStyle({
  bar: { flexDirection: 'row', paddingVertical: 8, paddingHorizontal: 16, backgroundColor: Theme.color_tip_bg },
  icon: { lineHeight: 20 },
  words: { flex: 1, marginLeft: 6, lineHeight: 20, color: Theme.color_tips },
});
