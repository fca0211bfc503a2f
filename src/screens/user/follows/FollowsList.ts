import { SafeStateComp } from '../../../components/base/SafeStateComp';
import type { RequestError } from '../../../framework/api/RequestError';
import type { LongListOptions } from '../../../parts/list/LongList';
import type { PagesView } from '../../../parts/list/Pages';
import { toastFailure } from '../../../utils/common/toastFailure';
import type { FollowChoice, FollowedPages } from './FollowedPages';

/** What the screens tell each list of follows. */
export interface FollowListProps {
  /** Narrows the follows, in the result of a search. */
  keyword?: string;
  onScroll?: LongListOptions['onScroll'];
}

interface State<Row, Choice> {
  view: PagesView<Row>;
  choice: Choice;
}

/** What the lists of followed goods and stalls have in common. */
export abstract class FollowsList<Row, Choice extends FollowChoice> extends SafeStateComp<
  FollowListProps,
  State<Row, Choice>
> {
  protected abstract readonly pages: FollowedPages<Row, Choice>;
  /** Said when a refresh fails without words of its own. */
  protected abstract readonly failureWords: string;

  protected show = (view: PagesView<Row>): void => this.setStateSafely({ view });

  override componentDidMount(): void {
    this.pages.listen();
    void this.pages.refresh();
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    this.pages.stop();
  }

  getTotalCount = (): number => this.pages.total;

  refresh = async (): Promise<void> => this.tell(await this.pages.refresh());

  /** Where there are no rows, the reason stands in their place. */
  private tell(failure?: RequestError): void {
    if (failure && this.pages.view.rows.length > 0) toastFailure(failure, this.failureWords);
  }

  protected take = async (choice: Choice): Promise<void> => {
    this.setStateSafely({ choice });
    this.tell(await this.pages.choose(choice));
  };

  protected onPressSortItem = (sort: string): Promise<void> => this.take({ ...this.state.choice, sort });
}
