import { ApiClient } from '../../../framework/api/ApiClient';
import type { GoodsRow } from '../../../framework/api/records/goods';
import { ChoosableGoods } from '../../../parts/goods/list/ChoosableGoods';
import type { Promotes } from '../../../parts/goods/list/GoodsPages';
import type { PageOf } from '../../../parts/list/Pages';
import { orFallback } from '../../../utils/common/orFallback';
import { cacheHome, readCachedHome } from '../cachedHome';
import { getAdvertGoods, getDailyNewGoods, type Cursors, type DailyNewPage } from './feedRequests';
import { readChoice, type LikeCategory } from './likeCategories';

/** Goods that are cached for the next start. */
const MAX_CACHED = 20;

/**
 * The goods of the recommend feed of one site: first those that stalls advertise, then the newest ones. Goods cached by
 * the last run are shown at once.
 */
export class GoodsFeed extends ChoosableGoods<LikeCategory | undefined> {
  protected override readonly failureWords = '获取数据失败, 请重试';

  /** The newest goods follow after the last advertised ones. */
  private hasLoadedAdverts = false;
  private dailyPage = 0;
  private cursors?: Cursors;
  /** Requested together with the adverts, so that the first screen doesn't wait for two answers in a row. */
  private firstDailyPage?: Promise<DailyNewPage>;
  /** Cached goods are replaced without a refresh indicator: the user hasn't asked for it. */
  protected override isSilent = this.view.rows.length > 0;

  constructor(zdid: number) {
    super(zdid, readChoice(zdid), readCachedHome(zdid, 'goods'));
  }

  protected override async fetchPage(page: number, category?: LikeCategory): Promise<PageOf<GoodsRow>> {
    return getAdvertGoods({ zdid: this.zdid, category, page });
  }

  protected override async loadFirst(run: object, category?: LikeCategory): Promise<void> {
    const firstDailyPage = getDailyNewGoods({ zdid: this.zdid, category, page: 1 });
    firstDailyPage.catch(() => undefined);
    const adverts = this.fetchPage(1, category);
    // Where nothing is shown yet, the newest goods are better than none.
    const isBare = this.view.rows.length === 0;
    const { rows, isLast } = await (isBare ? orFallback(adverts, { rows: [], isLast: true }) : adverts);
    if (run !== this.latestLoad) return;
    const hasAdverts = rows.length > 0;
    // Without advertised goods the newest ones still show.
    const hasLoadedAdverts = isLast || !hasAdverts;
    Object.assign(this, { dailyPage: 0, hasLoadedAdverts, cursors: undefined, firstDailyPage });
    if (hasAdverts) this.showFirstPage({ rows, isLast: false });
    if (hasLoadedAdverts) {
      const page = await this.nextDailyPage(category);
      // Nothing at all may be a failure.
      if (page.rows.length === 0) await adverts;
      if (run !== this.latestLoad) return;
      if (hasAdverts) this.appendPage(page);
      else this.showFirstPage(page);
    }
    cacheHome(this.zdid, 'goods', this.view.rows.slice(0, MAX_CACHED));
  }

  protected override async fetchNextPage(category?: LikeCategory): Promise<PageOf<GoodsRow>> {
    if (this.hasLoadedAdverts) return this.nextDailyPage(category);
    const { latestLoad: run } = this;
    const { rows, isLast } = await super.fetchNextPage(category);
    if (run === this.latestLoad) this.hasLoadedAdverts = isLast;
    return { rows, isLast: false };
  }

  private async nextDailyPage(category?: LikeCategory): Promise<DailyNewPage> {
    const { latestLoad: run, zdid, cursors, firstDailyPage } = this;
    const page = this.dailyPage + 1;
    this.firstDailyPage = undefined;
    const daily = await (firstDailyPage ?? getDailyNewGoods({ zdid, category, page }, cursors));
    if (run === this.latestLoad) Object.assign(this, { dailyPage: page, cursors: daily.cursors });
    return daily;
  }

  protected override async fetchPromotes(): Promise<Promotes | undefined> {
    const { data } = await ApiClient.market.getPromoteList({ site_id: this.zdid, advert_title: 'index.goods' });
    return data;
  }
}
