import { Text } from 'react-native';
import { PressArea } from '../form/PressArea';
import { ZIcon } from '../icon/ZIcon';
import * as Theme from '../theme/Theme';

interface Props {
  icon: string;
  name: string;
  onPress: () => unknown;
}

/** A less prominent action in a bar at the bottom of a page, such as clearing a list. */
export const BarTool = ({ icon, name, onPress }: Props) => (
  <PressArea onPress={onPress} style={styles.tool}>
    {!Theme.isEnlarged && <ZIcon type={icon} size={16} color={Theme.color_base_} />}
    <Text numberOfLines={2} style={styles.name}>
      {name}
    </Text>
  </PressArea>
);

const styles = Theme.createStyle({
  tool: {
    // Its text can wrap into two lines, those of the pills can't.
    flexShrink: 10000,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: Theme.halfIfEnlarged(10),
  },
  name: { ...Theme.commonStyles.font_base, flexShrink: 1, marginLeft: 4, lineHeight: 16 },
});
