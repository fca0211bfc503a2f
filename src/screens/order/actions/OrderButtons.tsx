import { View } from 'react-native';
import { Button } from '@/components/form/Button';
import * as Theme from '@/components/theme/Theme';
import type { OrderButton } from './buttonTable';

interface Props<Action extends string> {
  buttons: readonly OrderButton<Action>[];
  onPress: (action: Action) => unknown;
}

/** Buttons that don't fit into one row make a second one above it. */
export const OrderButtons = <Action extends string>({ buttons, onPress }: Props<Action>) => (
  <View style={styles.row}>
    {buttons.map(({ action, text, isMain, isFaint }) => (
      <Button
        key={action}
        minTouchSize={40}
        onPress={() => onPress(action)}
        style={[styles.button, isMain && styles.main]}
        childrenStyle={[isMain && styles.mainText, isFaint && styles.faint]}
      >
        {text}
      </Button>
    ))}
  </View>
);

const styles = Theme.createStyle({
  row: { flexDirection: 'row', flexWrap: 'wrap-reverse', justifyContent: 'flex-end', columnGap: 8, rowGap: 16 },
  button: { minWidth: 72 },
  main: { borderColor: Theme.color_theme },
  mainText: { color: Theme.color_theme },
  faint: { color: Theme.alpha(Theme.color_default_font, 0.6) },
});
