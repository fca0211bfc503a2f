import { View, type ColorValue } from 'react-native';
import * as Theme from '../theme/Theme';
import { GLYPHS } from './GLYPHS';
import { ZIcon } from './ZIcon';

interface Props {
  /** Both are pale while the list isn't sorted by this. */
  activeDirection?: 'up' | 'down';
  activeColor?: ColorValue;
  color?: ColorValue;
}

/** Shown beside a sort order that can be reversed. */
export const SortArrows = ({
  activeDirection,
  activeColor = Theme.color_theme,
  color = Theme.color_default_font,
}: Props) => (
  <View style={styles.arrows}>
    {(['up', 'down'] as const).map((direction) => (
      <ZIcon
        key={direction}
        type={direction === 'up' ? GLYPHS.sortUp : GLYPHS.sortDown}
        size={7}
        color={direction === activeDirection ? activeColor : color}
        style={[styles.arrow, direction !== activeDirection && styles.pale]}
      />
    ))}
  </View>
);

const styles = Theme.createStyle({
  arrows: { marginLeft: 3 },
  arrow: { lineHeight: 6 },
  pale: { opacity: 0.45 },
});
