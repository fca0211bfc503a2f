import { Text, View } from 'react-native';
import { arrowKeys } from '../form/arrowKeys';
import { PressArea } from '../form/PressArea';
import * as Theme from '../theme/Theme';
import { TabUnderline } from './TabUnderline';

interface Props {
  names: readonly string[];
  chosen: number;
  onChoose: (index: number) => void;
}

/** Two or three tabs in the middle of a bar, the selected one underlined. */
export const WordTabs = ({ names, chosen, onChoose }: Props) => (
  <View role="tablist" {...arrowKeys('tab')} style={styles.bar}>
    {names.map((name, index) => {
      const isChosen = index === chosen;
      return (
        <PressArea
          key={name}
          keepsFocus
          role="tab"
          aria-selected={isChosen}
          onPress={() => !isChosen && onChoose(index)}
          style={styles.tab}
        >
          <Text style={[styles.name, isChosen && styles.chosenName]}>{name}</Text>
          {isChosen && <TabUnderline />}
        </PressArea>
      );
    })}
  </View>
);

const styles = Theme.createStyle({
  bar: {
    ...Theme.borderStyle.border_bottom_shallow,
    height: 44,
    flexDirection: 'row',
    justifyContent: 'center',
    backgroundColor: Theme.color_background,
  },
  tab: { paddingHorizontal: Theme.halfIfEnlarged(27), alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: 15, lineHeight: 20, color: Theme.color_base },
  chosenName: { fontWeight: '700', color: Theme.color_theme_darker },
});
