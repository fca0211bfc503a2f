import type { Visitor } from '../LiveSocket';

const words: Partial<Record<string, string>> = { buy: '正在去买', enter: '来了' };

/** Visitors on the screen at once, and at most waiting: nobody wants to know who came minutes ago. */
const SHOWN = 3;
const WAITING = 20;

/** The names of buyers are masked. */
const maskName = (name: string): string => `${name.slice(0, Math.max(Math.floor(name.length / 3), 1))}***`;

export const visitorText = ({ name, status }: Visitor): string =>
  `${status === 'buy' ? maskName(name) : name}  ${words[status] ?? ''}`;

export const visibleVisitors = (visitors: readonly Visitor[]): readonly Visitor[] => visitors.slice(0, SHOWN);

export const withVisitor = (visitors: readonly Visitor[], visitor: Visitor): readonly Visitor[] => {
  if (!words[visitor.status] || visitors.some(({ id }) => id === visitor.id)) return visitors;
  return [...visibleVisitors(visitors), ...[...visitors.slice(SHOWN), visitor].slice(-WAITING)];
};

/** Removes a visitor and everybody who came before. */
export const withoutVisitor = (visitors: readonly Visitor[], id: string): readonly Visitor[] =>
  visitors.slice(visitors.findIndex((visitor) => visitor.id === id) + 1);
