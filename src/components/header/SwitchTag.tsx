import type { Ref } from 'react';
import { Text, View } from 'react-native';
import { PressArea } from '../form/PressArea';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import * as Theme from '../theme/Theme';

interface Props {
  onPress: () => void;
  /** For measuring the tag's position. */
  ref?: Ref<View>;
}

/** Beside a title: switches to the same content in the older or newer service. */
export const SwitchTag = ({ onPress, ref }: Props) => (
  <View ref={ref} style={styles.switch}>
    <PressArea hitSlop={10} onPress={onPress} style={styles.tag}>
      {!isNarrow && <ZIcon type={GLYPHS.switchSite} size={11} color={Theme.color_base} marginRight={4} />}
      <Text style={styles.text}>切换</Text>
    </PressArea>
  </View>
);

/** There may be two buttons on the right. */
const isNarrow = Theme.SCREEN_WIDTH < 360;

const styles = Theme.createStyle({
  switch: { marginLeft: isNarrow ? 4 : 8 },
  tag: {
    height: 22,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 6,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Theme.alpha(Theme.color_default_font, 0.45),
  },
  text: { fontSize: 12, lineHeight: 16, color: Theme.color_base },
});
