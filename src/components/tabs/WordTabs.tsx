import { Text, View } from 'react-native';
import { arrowKeys } from '../form/arrowKeys';
import { PressArea } from '../form/PressArea';
import * as Theme from '../theme/Theme';

interface Props {
  names: readonly string[];
  chosen: number;
  onChoose: (place: number) => void;
}

/** Two or three words in the middle of a bar, the chosen one underlined. */
export const WordTabs = ({ names, chosen, onChoose }: Props) => (
  <View role="tablist" {...arrowKeys('tab')} style={styles.bar}>
    {names.map((name, place) => {
      const isChosen = place === chosen;
      return (
        <PressArea
          key={name}
          keepsFocus
          role="tab"
          aria-selected={isChosen}
          onPress={() => !isChosen && onChoose(place)}
          style={styles.tab}
        >
          <Text style={[styles.name, isChosen && styles.chosenName]}>{name}</Text>
          {isChosen && <View style={styles.underline} />}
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
  tab: { paddingHorizontal: Theme.snug(27), alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: 15, lineHeight: 20, color: Theme.color_base },
  chosenName: { fontWeight: '700', color: Theme.color_theme_darker },
  underline: {
    position: 'absolute',
    bottom: 0,
    width: 20,
    height: 2,
    borderRadius: 1,
    backgroundColor: Theme.color_options_text,
  },
});
