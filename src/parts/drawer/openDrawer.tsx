import type { ReactNode } from 'react';
import { Modal } from '@/components/overlay/Modal';
import { closeSliderInside, Slider } from '@/components/overlay/Slider';
import * as Theme from '@/components/theme/Theme';

/** Even on a small phone a part of the list stays visible, to be pressed or watched. */
const WIDTH = Math.min(324, Theme.SCREEN_WIDTH * 0.87);

/** Slides choices, mostly a `DrawerPage`, in over the right side of the screen. */
export const openDrawer = (modalKey: string, content: ReactNode, label = '筛选'): void => {
  Modal.open(
    {
      modalKey,
      backgroundColor: 'transparent',
      animationType: 'none',
      contentWrapperStyle: { paddingBottom: 0 },
      label,
      onRequestClose: closeSliderInside,
    },
    <Slider viewWidth={WIDTH} onCloseSlider={() => Modal.hide(modalKey)}>
      {content}
    </Slider>,
  );
};

/** Slides the open drawer out again. */
export const closeDrawer = closeSliderInside;
