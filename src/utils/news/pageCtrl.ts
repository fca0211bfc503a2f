import * as Theme from '../../components/theme/Theme';
import { PageController } from '../page/PageController';

interface NewsPage {
  refresh?: (isIOS: boolean) => void;
  onChangeType: (sortType: number) => void;
}

class NewsPageController extends PageController<NewsPage> {
  refresh(): void {
    this.current?.refresh?.(Theme.isIOS);
  }

  changeSortType(sortType: number): void {
    this.current?.onChangeType(sortType);
  }
}

/** Drives the distribution-circle feed. */
export const pageCtrl = new NewsPageController();
