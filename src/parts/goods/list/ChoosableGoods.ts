import type { RequestError } from '../../../framework/api/RequestError';
import { GoodsPages } from './GoodsPages';

/** Goods below a bar that says what they were chosen by: whatever fails, the two belong together. */
export abstract class ChoosableGoods<Choice> extends GoodsPages<Choice> {
  /** While a panel over the list goes on showing the choice. */
  protected override readonly dropsOldRows = true;

  /** What the list shows, or is about to show. */
  get choice(): Choice {
    return this.requestedChoice;
  }

  /** When it can't be had, what is still on the screen counts again. */
  override async choose(choice: Choice): Promise<RequestError | undefined> {
    const failure = await super.choose(choice);
    if (failure && this.view.rows.length > 0) {
      this.requestedChoice = this.shownChoice;
      this.updateView({});
    }
    return failure;
  }
}
