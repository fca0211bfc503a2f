import { Text, View } from 'react-native';
import { PressArea } from '../../../../../components/form/PressArea';
import * as Theme from '../../../../../components/theme/Theme';

interface Action {
  name: string;
  onPress: () => void;
}

interface TwinButtonsProps {
  /** Ink, for a tool. */
  tool: Action;
  /** Red, for the purchase. */
  main: Action;
  disabled: boolean;
}

/** Two pills joined into one. */
export const TwinButtons = ({ tool, main, disabled }: TwinButtonsProps) => (
  <View style={styles.pair}>
    {[tool, main].map(({ name, onPress }, place) => (
      <PressArea
        key={place}
        disabled={disabled}
        aria-disabled={disabled}
        pressedOpacity={Theme.press.pill}
        onPress={onPress}
        style={styles.area}
      >
        <View style={[styles.pill, place === 0 ? styles.tool : styles.main, disabled && styles.disabled]}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
        </View>
      </PressArea>
    ))}
  </View>
);

const styles = Theme.createStyle({
  pair: { flex: 2, flexDirection: 'row', marginRight: 8 },
  area: { flex: 1, height: 48, paddingVertical: 4 },
  pill: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  tool: { borderTopLeftRadius: 20, borderBottomLeftRadius: 20, backgroundColor: Theme.color_base_ },
  main: { borderTopRightRadius: 20, borderBottomRightRadius: 20, backgroundColor: Theme.color_theme },
  disabled: { backgroundColor: Theme.companions.disabled },
  name: { fontSize: 14, lineHeight: 20, fontWeight: Theme.text_weight_medium, color: Theme.color_background },
});
