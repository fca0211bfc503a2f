import { ApiClient } from '../../../framework/api/ApiClient';
import { GoodsPages, type GoodsPage, type GoodsView, type Promotes } from '../goods/GoodsPages';
import { keepHome, readKeptHome } from '../keptHome';
import { getAdvertGoods, getDailyNewGoods, type Cursors, type DailyNewPage } from './feedRequests';
import { readChoice, type LikeCategory } from './likeCategories';

/** So many goods are there at the next start before any answer. */
const KEPT = 20;

/**
 * The goods of the recommend feed of one site: first those that stalls advertise, then the newest ones. What a phone
 * kept from the last time is there at once.
 */
export class GoodsFeed extends GoodsPages {
  category?: LikeCategory;

  /** The last pages loaded. The newest goods begin when the adverts are through. */
  private advertPage = 0;
  private dailyPage = 0;
  private areAdvertsThrough = false;
  private cursors?: Cursors;
  /** Asked for together with the adverts: where those are few, the goods are on the screen a whole answer earlier. */
  private firstDailyPage?: Promise<DailyNewPage>;

  constructor(zdid: number, onChange: (view: GoodsView) => void) {
    super(zdid, onChange, readKeptHome(zdid, 'goods'));
    this.category = readChoice(zdid);
  }

  choose(category?: LikeCategory): Promise<void> {
    this.category = category;
    return this.refresh();
  }

  protected override async loadFirst(run: object): Promise<void> {
    const { zdid, category } = this;
    this.firstDailyPage = getDailyNewGoods({ zdid, category, page: 1 });
    this.firstDailyPage.catch(() => undefined);
    const { rows, isLast } = await getAdvertGoods({ zdid, category, page: 1 });
    if (run !== this.run) return;
    Object.assign(this, { advertPage: 1, dailyPage: 0, areAdvertsThrough: isLast, cursors: undefined });
    const hasAdverts = rows.length > 0;
    if (hasAdverts) this.begin(run, { rows, isLast: false });
    if (isLast) {
      const page = await this.nextDailyPage();
      if (run !== this.run) return;
      if (hasAdverts) this.append(run, page);
      else this.begin(run, page);
    }
    if (!category) keepHome(zdid, 'goods', this.view.goods.slice(0, KEPT));
  }

  protected override async nextPage(): Promise<GoodsPage> {
    if (this.areAdvertsThrough) return this.nextDailyPage();
    const { run, zdid, category, advertPage } = this;
    const { rows, isLast } = await getAdvertGoods({ zdid, category, page: advertPage + 1 });
    if (run === this.run) Object.assign(this, { advertPage: advertPage + 1, areAdvertsThrough: isLast });
    return { rows, isLast: false };
  }

  private async nextDailyPage(): Promise<DailyNewPage> {
    const { run, zdid, category, cursors, firstDailyPage } = this;
    const page = this.dailyPage + 1;
    this.firstDailyPage = undefined;
    const daily = await (firstDailyPage ?? getDailyNewGoods({ zdid, category, page }, cursors));
    if (run === this.run) Object.assign(this, { dailyPage: page, cursors: daily.cursors });
    return daily;
  }

  protected override async fetchPromotes(): Promise<Promotes | undefined> {
    const { data } = await ApiClient.market.getPromoteList({ site_id: this.zdid, advert_title: 'index.goods' });
    return data;
  }
}
