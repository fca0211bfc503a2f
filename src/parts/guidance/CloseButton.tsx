import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';

/** The round close button under the popups shown at the start. */
export const CloseButton = ({ onPress }: { onPress: () => void }) => (
  <PressArea aria-label="关闭" hitSlop={8} style={styles.button} onPress={onPress}>
    <ZIcon type={GLYPHS.close} size={16} color={Theme.color_background} />
  </PressArea>
);

const styles = Theme.createStyle({
  button: {
    width: 36,
    height: 36,
    marginTop: 20,
    borderRadius: 18,
    borderWidth: 1.5,
    borderColor: Theme.color_background,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
