import { useContext, useRef, type ComponentProps } from 'react';
import { Animated, type Role, type View } from 'react-native';
import { IsAside } from './OverlayLayer';
import { useFocusScope } from './useFocusScope';

interface Props extends Omit<ComponentProps<typeof Animated.View>, 'ref' | 'role' | 'aria-label'> {
  isOpen: boolean;
  role?: Role;
  'aria-label'?: string;
}

/** The root view of an overlay: a dialog for screen readers, which keeps the focus inside while it is open. */
export const FocusScope = ({ isOpen, role = 'dialog', 'aria-label': label, ...view }: Props) => {
  const scope = useRef<View>(null);
  const isAside = useContext(IsAside);
  const accessibilityProps = useFocusScope(scope, { isOpen: isOpen && !isAside, role, label });
  return <Animated.View ref={scope} {...view} {...accessibilityProps} />;
};
