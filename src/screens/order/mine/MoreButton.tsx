import { Text, View } from 'react-native';
import { FoldArrow } from '@/components/form/FoldArrow';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';

interface Props {
  text: string;
  onPress: () => unknown;
  /** Only for a button that expands the card. */
  isOpen?: boolean;
}

/** Shows the goods of an order that its card leaves out. */
export const MoreButton = ({ text, onPress, isOpen }: Props) => (
  <View style={styles.area}>
    <PressArea aria-expanded={isOpen} onPress={onPress} style={styles.more}>
      <Text style={Theme.commonStyles.info_text}>{text}</Text>
      {isOpen !== undefined && (
        <View style={styles.arrow}>
          <FoldArrow isOpen={isOpen} />
        </View>
      )}
    </PressArea>
  </View>
);

const styles = Theme.createStyle({
  area: { paddingHorizontal: 16, paddingVertical: 6, backgroundColor: Theme.color_background },
  more: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    borderWidth: 0.5,
    borderColor: Theme.color_gray,
  },
  arrow: { marginLeft: 6 },
});
