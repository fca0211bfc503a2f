import { View } from 'react-native';
import { LoadingScreen } from '@/components/page/LoadingScreen';
import * as Theme from '@/components/theme/Theme';

/**
 * Covers the rows of an earlier choice until the new ones have loaded. `top`: the height at the top that stays
 * uncovered.
 */
export const LoadingOverlay = ({ top = 0 }: { top?: number }) => (
  <View style={[styles.veil, { top }]}>
    <LoadingScreen style={styles.dots} />
  </View>
);

const styles = Theme.createStyle({
  veil: { ...Theme.absoluteFillObject, backgroundColor: Theme.alpha(Theme.color_background_gray, 0.6) },
  dots: { flex: 0, width: '100%', marginTop: 50 },
});
