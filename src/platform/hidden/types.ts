import type { View } from 'react-native';

export interface HiddenProps {
  'aria-hidden': boolean;
  ref?: (view: View | null) => void;
}
