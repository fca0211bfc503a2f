import { Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import { loadModule } from '@/utils/common/loadModule';

/** Loaded on a press, because it imports all the code for sharing. */
const open = async (sid: number): Promise<void> =>
  (await loadModule(() => import('./showSignCard')))?.showSignCard(sid);

/** Opens the tasks that earn a stall points today. */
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
