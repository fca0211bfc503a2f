import type { ReactElement } from 'react';
import { Text, type StyleProp, type TextStyle } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import { highlight } from './highlight';

/** A title in which the keywords of a search are highlighted. */
export const renderHighlightTitle = (
  text: string,
  keywords?: readonly string[],
  style: StyleProp<TextStyle> = styles.title,
): ReactElement => (
  <Text style={style}>
    {highlight(text, keywords).map((run, index) =>
      run.isMarked ? (
        <Text key={index} style={styles.marked}>
          {run.text}
        </Text>
      ) : (
        run.text
      ),
    )}
  </Text>
);

const styles = Theme.createStyle({
  title: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: '#666666' },
  marked: { color: Theme.color_hightlight },
});
