import { SafeStateComp } from '../../../components/base/SafeStateComp';
import type { GoodsView } from '../../../parts/goods/list/GoodsPages';
import { currentSite } from '../currentSite';
import { cleared, openingChoice, withCategory } from '../goods/goodsChoice';
import { GoodsSearchContent } from '../goods/GoodsSearchContent';
import { nameOfCategory, RecommendCateCard } from '../goods/RecommendCateCard';
import { SearchGoods } from '../goods/SearchGoods';
import { ResultHeader } from './ResultHeader';
import type { ResultProps } from './ResultProps';

interface State {
  view: GoodsView;
}

/** The goods that were searched for. */
export class GoodsResults extends SafeStateComp<ResultProps, State> {
  private goods = new SearchGoods(
    (view) => this.setStateSafely({ view }),
    openingChoice(currentSite(), this.props.params),
  );

  override state: State = { view: this.goods.view };

  override componentDidMount(): void {
    void this.goods.refresh();
  }

  override componentDidUpdate({ params }: ResultProps): void {
    const { keyword = '' } = this.props.params;
    if (keyword !== (params.keyword ?? '')) void this.goods.choose(cleared({ ...this.goods.choice, keyword }));
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    this.goods.stop();
  }

  private get recommendedId(): number | undefined {
    return Number(this.goods.choice.cateIds?.[0]) || undefined;
  }

  /** A second press gives the category up. */
  private recommend = async (id: number): Promise<void> => {
    const cateIds = id === this.recommendedId ? undefined : [String(id)];
    await this.goods.choose({ ...withCategory(this.goods.choice), cateIds });
  };

  private get title(): string | undefined {
    const { recommendedId } = this;
    const category = this.goods.categories.find(({ cate_id }) => cate_id === recommendedId);
    if (category) return nameOfCategory(category);
    return recommendedId ? this.props.params.selectRecommendCateName : undefined;
  }

  override render() {
    const { goods } = this;
    const { keyword = '' } = goods.choice;
    return (
      <>
        <ResultHeader
          type="goods"
          keyword={keyword}
          title={this.title}
          clearEntryInput={this.props.params.clearEntryInput}
        />
        <GoodsSearchContent
          goods={goods}
          view={this.state.view}
          secondCard={
            goods.categories.length > 0 ? (
              <RecommendCateCard categories={goods.categories} chosenId={this.recommendedId} onPress={this.recommend} />
            ) : undefined
          }
        />
      </>
    );
  }
}
