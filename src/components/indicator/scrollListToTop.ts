/** Any of React Native's lists and scroll views. */
export interface Scrollable {
  scrollToOffset?: (target: { offset: number; animated: boolean }) => void;
  scrollTo?: (target: { x: number; y: number; animated: boolean }) => void;
  scrollToLocation?: (target: { sectionIndex: number; itemIndex: number; animated: boolean }) => void;
}

const scroll = (list: Scrollable | null | undefined): boolean => {
  const animated = true;
  if (list?.scrollToOffset) list.scrollToOffset({ offset: 0, animated });
  else if (list?.scrollTo) list.scrollTo({ x: 0, y: 0, animated });
  else if (list?.scrollToLocation) list.scrollToLocation({ sectionIndex: 0, itemIndex: 0, animated });
  else return false;
  return true;
};

/** Accepts the list itself or a reference to it. */
export const scrollListToTop = (list: Scrollable | { current: Scrollable | null } | null | undefined): void => {
  if (!scroll(list as Scrollable) && list && 'current' in list) scroll(list.current);
};
