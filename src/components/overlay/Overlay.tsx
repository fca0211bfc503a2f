import { cloneElement, isValidElement, useMemo, type ReactNode } from 'react';
import { useMeasures } from '../theme/Measures';

/** React draws only new elements again. These keep their state. */
const renew = (node: ReactNode): ReactNode => {
  if (Array.isArray(node)) return node.map(renew);
  if (!isValidElement<{ children?: ReactNode }>(node)) return node;
  return cloneElement(node, 'children' in node.props ? { children: renew(node.props.children) } : {});
};

/** What somebody has opened over the screens stays the same element for as long as it is open, but the phone may be folded. */
export const Overlay = ({ element }: { element: ReactNode }) => {
  const measures = useMeasures();
  return useMemo(() => (measures > 0 ? renew(element) : element), [element, measures]);
};
