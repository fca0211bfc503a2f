import * as Theme from '../theme/Theme';
import { PressArea, type PressAreaProps } from './PressArea';

interface Props extends PressAreaProps {
  /** The row's content, for screen readers. */
  'aria-label': string;
}

/**
 * A pressable row that contains other controls. These are placed beside the row's button, not inside it, where neither
 * the keyboard nor a screen reader would find them.
 */
export const PressRow = ({
  'aria-label': label,
  'aria-checked': isChecked,
  role,
  disabled,
  onPress,
  children,
  ...area
}: Props) => (
  <PressArea {...area} role="none" disabled={disabled} onPress={onPress}>
    <PressArea
      aria-label={label}
      aria-checked={isChecked}
      role={role}
      disabled={disabled}
      onPress={onPress}
      style={Theme.absoluteFillObject}
    />
    {children}
  </PressArea>
);
