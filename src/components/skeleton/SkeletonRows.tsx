import { View, type StyleProp, type ViewStyle } from 'react-native';
import * as Theme from '../theme/Theme';
import { Skeleton } from './Skeleton';
import type { ReactElement } from 'react';

interface Props {
  /** Of one of them with its margins. */
  height: number;
  /** The ground of each, which is there at once. */
  style?: StyleProp<ViewStyle>;
  /** The shapes of one row. */
  children: ReactElement;
}

/** The shapes of a list's rows, as many as fill the screen. */
export const SkeletonRows = ({ height, style, children }: Props) => (
  <View role="progressbar" aria-label="加载中">
    {Array.from({ length: Math.ceil(Theme.SCREEN_HEIGHT / height) }, (_, place) => (
      <View key={place} style={style}>
        <Skeleton>{children}</Skeleton>
      </View>
    ))}
  </View>
);
