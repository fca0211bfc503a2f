import { PageController } from '../page/PageController';

interface MarketPage {
  changeTab: (tabKey: string) => void;
}

class MarketPageController extends PageController<MarketPage> {
  changeTab(tabKey: string): void {
    this.current?.changeTab(tabKey);
  }
}

/** Drives the Market tab. */
export const pageCtrl = new MarketPageController();
