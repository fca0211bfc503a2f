import { useLayoutEffect, useState, type ReactNode } from 'react';
import type { DataSource } from '../../components/base/DataSource';

/**
 * Holds a list as long as the part is there, and draws the part with each of its changes. `given` is the view of
 * somebody else who holds the list.
 */
export const usePages = <View extends object>(pages: DataSource<View>, given?: View): View => {
  const [, draw] = useState<View>();
  const isHeld = given !== undefined;
  // Before the first picture: a list that hasn't begun would pass for an empty one.
  useLayoutEffect(() => (isHeld ? undefined : pages.subscribe(draw)), [pages, isHeld]);
  return given ?? pages.view;
};

interface HoldingProps<View> {
  pages: DataSource<View>;
  /** Of somebody else who holds the list. */
  view?: View;
  children: (view: View) => ReactNode;
}

/** The same for class parts that show more of a list than its rows. */
export const PagesConsumer = <View extends object>({ pages, view, children }: HoldingProps<View>) =>
  children(usePages(pages, view));
