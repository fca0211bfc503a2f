import { childKey } from '@/framework/store/stateKey';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { measureOnScreen } from '../base/measureOnScreen';
import { modalHide, modalShow } from '../overlay/modalShow';
import { closeSliderInside, Slider } from '../overlay/Slider';
import * as Theme from '../theme/Theme';
import { menuServices } from './menuServices';
import { SLIDE_MENU_MODAL_KEY, SlideMenu, type SlideMenuProps } from './SlideMenu';

/** Wide enough for the longest entry on any phone. */
const WIDTH = Math.max(0.64 * Theme.SCREEN_WIDTH, 160);

/** Shows the coach mark for the site selector once. */
const showSiteSwitchTip = (): void => {
  if (Store.get(childKey(STATEKEYS.GUIDANCE_INFO, 'siteSwitch'))) return;
  const siteSwitch = SlideMenu.getInstance()?.siteSwitchElem.current;
  if (siteSwitch) measureOnScreen(siteSwitch, menuServices.checkSiteSwitchNoti);
};

/** Opens the "更多" menu over the current screen. */
export const showSlideMenu = ({ onClose = closeSliderInside, ...props }: SlideMenuProps = {}): void =>
  modalShow(
    {
      modalKey: SLIDE_MENU_MODAL_KEY,
      backgroundColor: 'transparent',
      animationType: 'none',
      contentWrapperStyle: { paddingBottom: 0 },
      label: '更多',
      onRequestClose: onClose,
    },
    <Slider viewWidth={WIDTH} onCloseSlider={() => modalHide(SLIDE_MENU_MODAL_KEY)} onOpenSlider={showSiteSwitchTip}>
      <SlideMenu {...props} onClose={onClose} />
    </Slider>,
  );
