import { View, type StyleProp, type ViewStyle } from 'react-native';
import * as Theme from '../theme/Theme';
import { SkeletonBlock } from './Skeleton';
import { SkeletonLine } from './SkeletonLine';

export interface SkeletonEntryProps {
  /** The side length of its picture. */
  picture?: number;
  isRound?: boolean;
  /** The widths of its lines, in percent. */
  lines?: readonly number[];
  style?: StyleProp<ViewStyle>;
}

/** Placeholders for a picture with some lines of text beside it, or only for the text. */
export const SkeletonEntry = ({ picture, isRound, lines = [92, 60, 36], style }: SkeletonEntryProps) => (
  <View style={[styles.entry, style]}>
    {Boolean(picture) && (
      <SkeletonBlock
        style={[styles.picture, { width: picture, height: picture, borderRadius: isRound ? picture : 8 }]}
      />
    )}
    <View style={styles.words}>
      {lines.map((weight, place) => (
        <SkeletonLine key={place} weights={weight} />
      ))}
    </View>
  </View>
);

const styles = Theme.createStyle({
  entry: { flexDirection: 'row', alignItems: 'center' },
  picture: { marginRight: 10 },
  words: { flex: 1, gap: 10 },
});
