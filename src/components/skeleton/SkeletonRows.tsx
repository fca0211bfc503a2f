import type { ReactElement } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import * as Theme from '../theme/Theme';
import { Skeleton } from './Skeleton';

interface Props {
  /** Of one of them with its margins. */
  height: number;
  /** The ground of each. */
  style?: StyleProp<ViewStyle>;
  /** The shapes of one row. */
  children: ReactElement;
}

/** The shapes of a list's rows, as many as fill the screen. */
export const SkeletonRows = ({ height, style, children }: Props) =>
  Array.from({ length: Math.ceil(Theme.SCREEN_HEIGHT / height) }, (_, place) => (
    <View key={place} style={style}>
      <Skeleton>{children}</Skeleton>
    </View>
  ));
