import { PageController } from '../page/PageController';

export type HomeTab = 'home' | 'new_good' | 'discover';

interface HomePage {
  onTabItemPress: (tab: HomeTab) => void;
}

class HomePageController extends PageController<HomePage> {
  changeTab(tab: HomeTab): void {
    this.current?.onTabItemPress(tab);
  }
}

export const pageCtrl = new HomePageController();
