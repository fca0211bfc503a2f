import { GoodsPages } from './GoodsPages';

/** Goods with a filter panel that may stand open over them. */
export abstract class ChoosableGoods<Choice> extends GoodsPages<Choice> {
  /** Otherwise the panel would show one choice and the list the goods of another. */
  protected override readonly dropsOldRows = true;
}
