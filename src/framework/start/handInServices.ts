import { extraButtonServices } from '../../components/header/ExtraButton';
import { menuServices } from '../../components/menu/menuServices';
import { showSlideMenu } from '../../components/menu/showSlideMenu';
import { sheetServices } from '../../components/sheet/sheetServices';
import { SiteScrollPicker } from '../../components/site/SiteScrollPicker';
import * as Theme from '../../components/theme/Theme';
import { ANDROID, IOS } from '../../platform/permissions/names';
import type { Place } from '../../parts/guidance/CoachMark';
import { updateDaifaCartCount } from '../../utils/cart/cartCount';
import { goToCartPage } from '../../utils/cart/goToCartPage';
import { updateSites } from '../../utils/market/updateSites';
import { applyForPermission } from '../../utils/permissions/applyForPermission';
import { checkLogin } from '../../utils/user/checkLogin';
import { goNextWithAuthed } from '../../utils/user/goNextWithAuthed';
import { openBuyerShowApplet, openFindStyleApplet } from '../../utils/wechat/applets';

/** The kit lies below the services: what it needs of them comes from here. */
export const handInServices = (): void => {
  SiteScrollPicker.updateSites = () => updateSites();
  Object.assign(extraButtonServices, { checkLogin, updateDaifaCartCount, showSlideMenu });
  Object.assign(sheetServices, { updateSites });
  Object.assign(menuServices, {
    goNextWithAuthed,
    goToCartPage,
    openFindStyleApplet,
    openBuyerShowApplet,
    checkSiteSwitchNoti: (place: Place) =>
      void import('../../parts/guidance/placedTips').then((tips) => tips.checkSiteSwitchNoti(place)),
    applyForCamera: () => applyForPermission(Theme.isIOS ? IOS.CAMERA : ANDROID.CAMERA),
  });
};
