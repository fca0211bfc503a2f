import { type ReactNode, useEffect } from 'react';
import { Modal } from '../../components/overlay/Modal';
import { closeSliderInside, Slider } from '../../components/overlay/Slider';
import * as Theme from '../../components/theme/Theme';
import { hideWhileSigningIn } from '../../parts/goods/sku/hideWhileSigningIn';

/** On a small phone something of the list stays in sight, to be pressed or to be watched. */
const WIDTH = Math.min(324, Theme.SCREEN_WIDTH * 0.87);

const Panel = ({ modalKey, children }: { modalKey: string; children: ReactNode }) => {
  useEffect(() => hideWhileSigningIn(modalKey), [modalKey]);
  return children;
};

/** Opens a panel of filters over the right side of the screen. `closeSliderInside` closes it. */
export const slideIn = (modalKey: string, panel: ReactNode): void => {
  Modal.open(
    {
      modalKey,
      // Comes back after a login.
      useRNModal: true,
      backgroundColor: 'transparent',
      animationType: 'none',
      contentWrapperStyle: { paddingBottom: 0 },
      label: '筛选',
      onRequestClose: closeSliderInside,
    },
    <Slider viewWidth={WIDTH} onCloseSlider={() => Modal.hide(modalKey)}>
      <Panel modalKey={modalKey}>{panel}</Panel>
    </Slider>,
  );
};
