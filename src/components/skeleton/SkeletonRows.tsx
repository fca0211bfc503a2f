import type { ReactElement } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import * as Theme from '../theme/Theme';
import { Skeleton } from './Skeleton';

interface Props {
  /** The height of one row, including its margins. */
  height: number;
  /** The style of each row's background. */
  style?: StyleProp<ViewStyle>;
  /** The shapes of one row. */
  children: ReactElement;
}

/** Placeholders for a list's rows, enough to fill the screen. */
export const SkeletonRows = ({ height, style, children }: Props) =>
  Array.from({ length: Math.ceil(Theme.SCREEN_HEIGHT / height) }, (_, place) => (
    <View key={place} style={style}>
      <Skeleton>{children}</Skeleton>
    </View>
  ));
