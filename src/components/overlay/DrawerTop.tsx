import type { ReactNode } from 'react';
import { DrawerVertical, type DrawerVerticalProps } from './DrawerVertical';
import { captureBackKey } from './captureBackKey';
import { TopView } from './TopView';

const CONTAINER = 'TOP_VIEW_CONTAINER';

type DrawerTopOptions = Omit<DrawerVerticalProps, 'children' | 'open' | 'renderNavigationView' | 'top'> & {
  content: ReactNode;
};

let drawer: DrawerVertical | null = null;
let releaseBackKey = (): void => undefined;

/** Removes the drawer. An opener with its own `onDrawerClose` has to call this there. */
export const drawerCloseDefaultHandler = (): void => {
  releaseBackKey();
  TopView.remove(CONTAINER);
};

/** The app's only bottom drawer, which covers all screens. */
export const DrawerTop = {
  show({ content, drawerPosition = 'bottom', ...options }: DrawerTopOptions): void {
    drawerCloseDefaultHandler();
    drawer = null;
    const release = captureBackKey('top', DrawerTop.hide, CONTAINER);
    releaseBackKey = release;
    TopView.set({
      name: CONTAINER,
      onGone: release,
      element: (
        <DrawerVertical
          key={CONTAINER}
          ref={(shown) => {
            drawer = shown;
          }}
          onDrawerClose={drawerCloseDefaultHandler}
          {...options}
          top
          drawerPosition={drawerPosition}
          renderNavigationView={() => content}
        />
      ),
    });
  },

  /** Closes the drawer with an animation. */
  hide(this: void): void {
    if (drawer) drawer.closeDrawer();
    else drawerCloseDefaultHandler();
  },
};
