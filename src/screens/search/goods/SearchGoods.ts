import { getCateRecommendList, RecommendListType } from '../../../filters/panels/siteLists';
import { ApiClient } from '../../../framework/api/ApiClient';
import type { RecommendedCategory } from '../../../framework/api/records/category';
import type { GoodsRow } from '../../../framework/api/records/goods';
import type { GoodsIndexQuery } from '../../../framework/api/records/goodsSearch';
import type { Promotes } from '../../../parts/goods/list/GoodsPages';
import type { PageOf } from '../../../parts/list/Pages';
import { askAgain } from '../../../utils/common/askAgain';
import { delayPromise } from '../../../utils/common/delayPromise';
import { fetchFlagshipGoods, fetchRuleGoods, fetchTrainGoods } from './advertGoods';
import { ChosenGoods } from './ChosenGoods';
import { extra } from './extra';
import type { GoodsChoice } from './goodsChoice';
import { fetchFound, toQuery, type Cursors } from './searchRequests';

const MAX_PAGE_INDEX = 40;
/** What was searched for waits so long for what else belongs on the page, in milliseconds. */
const PATIENCE = 1500;

/** What goes on from page to page. */
interface Course {
  cursors?: Cursors;
  randomSeed?: string;
}

/** The result of a search for goods: on the first page below what stalls put forward. */
export class SearchGoods extends ChosenGoods {
  /** Of the site, for a card among the first goods. */
  categories: readonly RecommendedCategory[] = [];
  private course: Course = {};

  protected override async fetchPage(page: number, choice: GoodsChoice): Promise<PageOf<GoodsRow>> {
    const { run } = this;
    const course = page === 1 ? {} : this.course;
    const query = await toQuery(choice, page);
    const extras = Promise.all([
      this.fetchAdverts(query, course),
      page === 1 ? extra(getCateRecommendList(RecommendListType.sks, choice.site_id), []) : this.categories,
    ]);
    const found = await askAgain(() => fetchFound(query, course.cursors));
    const [adverts, categories] = (await Promise.race([extras, delayPromise(PATIENCE)])) ?? [
      { rows: [], randomSeed: course.randomSeed },
      [],
    ];
    if (run === this.run) {
      this.course = { cursors: found.cursors, randomSeed: adverts.randomSeed };
      this.categories = categories;
    }
    return {
      rows: [...adverts.rows, ...found.rows],
      isLast: found.rows.length === 0 || page >= MAX_PAGE_INDEX,
    };
  }

  /** Orders of the buyer's own, such as the lowest price first, hold for all goods. */
  private async fetchAdverts(query: GoodsIndexQuery, { randomSeed }: Course) {
    if (query.sort !== 'default') return { rows: [], randomSeed };
    const isFirst = query.page === 1;
    const [ruled, flagship, train] = await Promise.all([
      isFirst ? extra(fetchRuleGoods(query), []) : [],
      isFirst ? extra(fetchFlagshipGoods(query), []) : [],
      extra(fetchTrainGoods(query, randomSeed), { rows: [], randomSeed }),
    ]);
    return { rows: [...ruled, ...flagship, ...train.rows], randomSeed: train.randomSeed };
  }

  protected override async fetchPromotes(): Promise<Promotes | undefined> {
    const { site_id, cate_id, sub_cate_id = cate_id, keyword } = this.choice;
    if (!sub_cate_id && !keyword) return undefined;
    const { data } = await ApiClient.market.getPromoteList({
      site_id,
      advert_title: 'sks.goods',
      cate_id: sub_cate_id,
      keywords: keyword,
    });
    return data;
  }
}
