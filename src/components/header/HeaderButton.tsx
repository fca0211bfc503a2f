import { Text } from 'react-native';
import { PressArea } from '../form/PressArea';
import * as Theme from '../theme/Theme';

interface Props {
  children: string;
  onPress: () => unknown;
  /** The page's main action, such as "完成". */
  isMain?: boolean;
}

const hitSlop = { top: 12, bottom: 12, left: 8, right: 8 };

/** A text button at the right end of a header. */
export const HeaderButton = ({ children, onPress, isMain }: Props) => (
  <PressArea hitSlop={hitSlop} onPress={onPress}>
    <Text style={[Theme.commonStyles.headBtnColor, isMain && styles.main]}>{children}</Text>
  </PressArea>
);

const styles = Theme.createStyle({ main: { color: Theme.color_theme } });
