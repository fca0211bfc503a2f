import { cloneElement, isValidElement, useMemo, type ReactNode } from 'react';
import { useMeasures } from '../theme/Measures';

/** React renders only new elements again; their components keep their state. */
const cloneElements = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(cloneElements);
  if (!isValidElement<object>(value)) return value;
  return cloneElement(
    value,
    Object.fromEntries(Object.entries(value.props).map(([name, prop]) => [name, cloneElements(prop)])),
  );
};

/** For elements that are stored and reused, such as overlays: renders them again when the phone is folded. */
export const RedrawOnResize = ({ children }: { children: ReactNode }) => {
  const measures = useMeasures();
  return useMemo(() => (measures > 0 ? (cloneElements(children) as ReactNode) : children), [children, measures]);
};
