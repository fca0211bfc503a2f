import { Text, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';

/** Replaces a missing picture with the item number, by which the stall can find the goods. */
export const MissingPicture = ({ itemNo, width }: { itemNo?: string; width: number }) => (
  <View style={[styles.ground, { width, height: width * 0.62 }]}>
    <View style={styles.frame}>
      <Text style={styles.small}>ITEM NO.</Text>
      <Text numberOfLines={1} adjustsFontSizeToFit style={styles.itemNo}>
        {itemNo || 'NEW'}
      </Text>
      <View style={styles.line} />
      <Text style={styles.words}>实物图请向档口索取</Text>
    </View>
  </View>
);

const styles = Theme.createStyle({
  ground: { padding: 20, backgroundColor: '#F3ECE4' },
  frame: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#FBF8F4' },
  small: { fontSize: 10, lineHeight: 14, letterSpacing: 2, color: Theme.color_secondary },
  itemNo: {
    maxWidth: '90%',
    fontSize: 34,
    lineHeight: 46,
    fontWeight: '700',
    letterSpacing: 1,
    color: Theme.color_theme_darker,
  },
  line: { width: 24, height: 2, marginVertical: 8, backgroundColor: Theme.color_theme },
  words: { fontSize: 12, lineHeight: 18, color: Theme.color_base },
});
