import { View } from 'react-native';
import { LoadingScreen } from '../../components/page/LoadingScreen';
import * as Theme from '../../components/theme/Theme';

/** Lies over the rows of an earlier choice until the new ones have come. `top`: what of the list stays in force. */
export const LoadingOverlay = ({ top = 0 }: { top?: number }) => (
  <View style={[styles.veil, { top }]}>
    <LoadingScreen style={styles.dots} />
  </View>
);

const styles = Theme.createStyle({
  veil: { ...Theme.absoluteFillObject, backgroundColor: Theme.alpha(Theme.color_background_gray, 0.6) },
  dots: { flex: 0, width: '100%', marginTop: 50 },
});
