import { optional, type Lists } from '../lists/Lists';
import type { Advert } from './advert';
import { goodsRow, type GoodsRow } from './goods';
import type { Items, Page } from './paging';

/** One call inside an aggregate request. */
export interface AggregateCall {
  /** The name its answer comes back under. */
  alias: keyof AggregateAnswers;
  /** "Tavo.goodsv2.list" */
  action: string;
  method: 'GET' | 'POST';
  /** The call's parameters as JSON; "{{data.items.#.goods_id}}" stands for that field's values in the linked answer. */
  body: string;
  /** The alias of an earlier call that this one builds on. */
  link?: string;
}

export interface AggregateAnswer<Data> {
  code: number;
  msg: string;
  data?: Data;
}

export interface AggregateAnswers {
  advertGoods?: AggregateAnswer<Page<Advert>>;
  goodList?: AggregateAnswer<Items<GoodsRow>>;
}

export const aggregateAnswers: Lists<AggregateAnswers> = {
  advertGoods: optional({ data: optional({ items: [] }) }),
  goodList: optional({ data: optional({ items: [goodsRow] }) }),
};
