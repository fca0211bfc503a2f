import { View } from 'react-native';
import { Button } from '../../../components/form/Button';
import * as Theme from '../../../components/theme/Theme';
import type { OrderButton } from './buttonTable';

interface Props<Act extends string> {
  buttons: readonly OrderButton<Act>[];
  onPress: (act: Act) => unknown;
}

/** What can be done with an order now. Buttons that don't fit make a second row. */
export const OrderButtons = <Act extends string>({ buttons, onPress }: Props<Act>) => (
  <View style={styles.row}>
    {buttons.map(({ act, text, isMain, isFaint }) => (
      <Button
        key={act}
        minTouchSize={40}
        onPress={() => onPress(act)}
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
