import * as Theme from '../theme/Theme';
import { PressArea, type PressAreaProps } from './PressArea';

interface Props extends PressAreaProps {
  /** What the row is about. */
  'aria-label': string;
}

/**
 * A row that opens something and has controls of its own. These lie beside the row's button, not in it, where neither
 * the keyboard nor a screen reader would find them.
 */
export const PressRow = ({ 'aria-label': label, onPress, children, ...area }: Props) => (
  <PressArea {...area} role="none" onPress={onPress}>
    <PressArea aria-label={label} onPress={onPress} style={Theme.absoluteFillObject} />
    {children}
  </PressArea>
);
