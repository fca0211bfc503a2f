import { Text } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';

interface Props {
  isHighlight: boolean;
  onPress: () => void;
}

/** Leads to the filters that have no button of their own. */
export const FilterButton = ({ isHighlight, onPress }: Props) => {
  const color = isHighlight ? Theme.color_hightlight : Theme.color_base;
  return (
    <PressArea aria-label={isHighlight ? '筛选，已选' : '筛选'} onPress={onPress} style={styles.button}>
      <Text style={[styles.text, { color }]}>筛选</Text>
      <ZIcon type={GLYPHS.filter} size={12} color={color} />
    </PressArea>
  );
};

const styles = Theme.createStyle({
  button: { height: 40, flexDirection: 'row', alignItems: 'center', paddingHorizontal: Theme.halfIfEnlarged(12) },
  text: { marginRight: 3, fontSize: 13, lineHeight: 18 },
});
