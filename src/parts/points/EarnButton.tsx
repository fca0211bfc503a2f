import { Text } from 'react-native';
import { PressArea } from '../../components/form/PressArea';
import * as Theme from '../../components/theme/Theme';
import { loadModule } from '../../utils/common/loadModule';

/** It brings everything that shares with it. */
const open = async (shopId: number): Promise<void> =>
  (await loadModule(() => import('./showSignCard')))?.showSignCard(shopId);

/** Opens what a stall can do today for points. */
export const EarnButton = ({ shopId }: { shopId: number }) => (
  <PressArea
    hitSlop={6}
    pressedOpacity={Theme.press.pill}
    pressedScale={Theme.press.pillScale}
    onPress={() => open(shopId)}
    style={styles.pill}
  >
    <Text style={styles.name}>攒积分</Text>
  </PressArea>
);

const styles = Theme.createStyle({
  pill: {
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 16,
    backgroundColor: Theme.color_theme,
  },
  name: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: Theme.color_background },
});
