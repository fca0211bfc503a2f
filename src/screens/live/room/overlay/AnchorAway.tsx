import { Text, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';

/** Replaces the video while the anchor is disconnected. The chat goes on below. */
export const AnchorAway = ({ isSmall }: { isSmall: boolean }) => (
  <View style={[styles.place, !isSmall && styles.aboveComments]}>
    <Text role="status" style={[styles.words, isSmall && styles.smallWords]}>
      主播断线中，请稍等
    </Text>
  </View>
);

const styles = Theme.createStyle({
  place: { ...Theme.absoluteFillObject, alignItems: 'center', justifyContent: 'center', backgroundColor: '#000' },
  aboveComments: { justifyContent: 'flex-start', paddingTop: 0.28 * Theme.SCREEN_HEIGHT },
  words: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: Theme.color_background },
  smallWords: { fontSize: 12, lineHeight: 18 },
});
