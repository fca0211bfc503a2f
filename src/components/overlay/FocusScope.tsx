import { useRef, type ComponentProps } from 'react';
import { Animated, type View } from 'react-native';
import { useFocusScope } from './useFocusScope';

interface Props extends Omit<ComponentProps<typeof Animated.View>, 'ref'> {
  isOpen: boolean;
}

/** The view of an overlay: a dialog to screen readers, and the only place for the focus while it is open. */
export const FocusScope = ({ isOpen, role = 'dialog', ...view }: Props) => {
  const scope = useRef<View>(null);
  useFocusScope(scope, isOpen);
  return <Animated.View ref={scope} role={role} aria-modal={isOpen} {...view} />;
};
