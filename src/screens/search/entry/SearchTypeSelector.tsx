import { Text, View } from 'react-native';
import { arrowKeys } from '../../../components/form/arrowKeys';
import { PressArea } from '../../../components/form/PressArea';
import * as Theme from '../../../components/theme/Theme';
import { searchKinds, type SearchKind } from './searchKinds';

interface Props {
  chosen: SearchKind;
  onChange: (kind: SearchKind) => void;
}

/** Says what is searched. */
export const SearchTypeSelector = ({ chosen, onChange }: Props) => (
  <View role="tablist" {...arrowKeys('tab')} style={styles.bar}>
    {searchKinds.map(({ type, name }) => {
      const isChosen = type === chosen;
      return (
        <PressArea
          key={type}
          keepsFocus
          role="tab"
          aria-selected={isChosen}
          onPress={() => onChange(type)}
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
  tab: { width: 86, alignItems: 'center', justifyContent: 'center' },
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
