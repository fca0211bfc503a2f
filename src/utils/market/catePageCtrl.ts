import { PageController } from '../page/PageController';

interface CategoryPage {
  selectTopCategory: (id: number) => void;
}

class CategoryPageController extends PageController<CategoryPage> {
  selectTopCategory(id: number): void {
    this.current?.selectTopCategory(id);
  }
}

/** Drives the category page. */
export const catePageCtrl = new CategoryPageController();
