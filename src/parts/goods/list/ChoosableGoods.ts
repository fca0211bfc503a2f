import { GoodsPages } from './GoodsPages';

/** Goods below a bar that shows their filters. After any failure, the bar still matches the goods. */
export abstract class ChoosableGoods<Choice> extends GoodsPages<Choice> {
  /** Otherwise a filter panel over the list would show one choice and the list the goods of another. */
  protected override readonly dropsOldRows = true;

  /** What the list shows, or is loading. */
  get choice(): Choice {
    return this.requestedChoice;
  }
}
