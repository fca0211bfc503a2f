import { extraButtonServices } from '@/components/header/ExtraButton';
import { menuServices } from '@/components/menu/menuServices';
import type { SlideMenuProps } from '@/components/menu/SlideMenu';
import { Root } from '@/components/overlay/Root';
import { searchBandServices } from '@/components/search/searchBandServices';
import { sheetServices } from '@/components/sheet/sheetServices';
import { viewerServices } from '@/components/viewer/viewerServices';
import type { ScreenRect } from '@/components/base/measureOnScreen';
import { updateDaifaCartCount } from '@/utils/cart/cartCount';
import { goToCartPage } from '@/utils/cart/goToCartPage';
import { updateSites } from '@/utils/market/updateSites';
import { getOrderCount } from '@/utils/order/orderNavs';
import { checkLogin } from '@/utils/user/checkLogin';
import { withLogin } from '@/utils/user/openWithLogin';
import { livePlayer } from './livePlayer';

/** Sets the services that a lower layer declares: a wrong or missing name doesn't compile. */
const inject = <Services extends object>(place: Services, services: Services): void =>
  void Object.assign(place, services);

/** The components must not import the services: the functions that they need are passed in here. */
export const injectServices = (): void => {
  Root.livePlayer = livePlayer;
  inject(extraButtonServices, {
    checkLogin,
    updateDaifaCartCount,
    fetchMsgCaption: () =>
      import('@/utils/message/fetchMsgCaption').then(({ fetchMsgCaption }) => fetchMsgCaption({ isSilent: true })),
    showSlideMenu: (options: SlideMenuProps) =>
      void import('@/components/menu/showSlideMenu').then((menu) => menu.showSlideMenu(options)),
  });
  inject(searchBandServices, {
    searchImage: (onDone) => void import('@/utils/image/searchImage').then(({ searchImage }) => searchImage(onDone)),
  });
  inject(viewerServices, {
    downloadImage: (url) =>
      void import('@/utils/image/ImageDownloader').then(({ downloadImage }) => downloadImage(url)),
  });
  inject(sheetServices, {
    updateSites,
    share: (target, content) => import('@/parts/share/shareTo').then(({ shareTo }) => shareTo(target, content)),
    downloadMultiImgs: (pictures) =>
      import('@/utils/image/ImageDownloader').then(({ downloadMultiImgs }) => downloadMultiImgs(pictures)),
    downloadVideo: (video) => import('@/utils/video/downloadVideo').then(({ downloadVideo }) => downloadVideo(video)),
  });
  inject(menuServices, {
    withLogin,
    goToCartPage,
    getOrderCount,
    openFindStyleApplet: () => import('@/utils/wechat/applets').then((applets) => applets.openFindStyleApplet()),
    openBuyerShowApplet: () => import('@/utils/wechat/applets').then((applets) => applets.openBuyerShowApplet()),
    checkSiteSwitchNoti: (place: ScreenRect) =>
      void import('@/parts/guidance/placedTips').then((tips) => tips.checkSiteSwitchNoti(place)),
    applyForCamera: () =>
      import('@/utils/permissions/applyForPermission').then((permissions) => permissions.applyForCamera()),
  });
};
