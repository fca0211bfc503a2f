import { useLayoutEffect, useState, type ReactNode } from 'react';
import type { DataSource } from '../../components/base/DataSource';

/**
 * Subscribes to a list while the component is mounted, and renders again at each change. `given` is the view of a
 * parent that has subscribed already.
 */
export const usePages = <View extends object>(pages: DataSource<View>, given?: View): View => {
  const [, draw] = useState<View>();
  const hasParentView = given !== undefined;
  // A layout effect, so that the list isn't painted as empty before it starts to load.
  useLayoutEffect(() => (hasParentView ? undefined : pages.subscribe(draw)), [pages, hasParentView]);
  return given ?? pages.view;
};

interface PagesConsumerProps<View> {
  pages: DataSource<View>;
  /** From a parent that has subscribed already. */
  view?: View;
  children: (view: View) => ReactNode;
}

/** The same for class components that show more of a list than its rows. */
export const PagesConsumer = <View extends object>({ pages, view, children }: PagesConsumerProps<View>) =>
  children(usePages(pages, view));
