import { View, type StyleProp, type ViewStyle } from 'react-native';
import * as Theme from '../theme/Theme';
import { barWidths } from './barWidths';

export const DefaultSpan = 3;
export const DefaultHeight = 14;

export interface SkeletonLineProps {
  /** One bar for each weight, which is its share of the row. */
  weights: number | readonly number[];
  /** Gap between bars, in percent of the row. */
  span?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
  /** The style of all bars but the first. */
  itemStyle?: StyleProp<ViewStyle>;
}

/** A row of grey bars. */
export const SkeletonLine = (props: SkeletonLineProps) => {
  const { weights, span = DefaultSpan, height = DefaultHeight, style, itemStyle } = props;
  const [first = 0, ...rest] = barWidths(weights, span);
  return (
    <View style={[styles.row, style]}>
      <View style={[styles.bar, { width: `${first}%` }]} />
      {rest.map((width, index) => (
        <View key={index} style={[styles.bar, { height, width: `${width}%`, marginLeft: `${span}%` }, itemStyle]} />
      ))}
    </View>
  );
};

const styles = Theme.createStyle({
  row: { flexDirection: 'row', alignItems: 'center' },
  bar: { height: 12, borderRadius: 3, backgroundColor: Theme.companions.skeleton_bar },
});
