import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { Screen } from '@/components/page/Screen';
import { HeaderSearchBand } from '@/components/search/HeaderSearchBand';
import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import type { StallGoodsScope } from '@/parts/shop/goods/StallGoods';
import { categoryScope } from './home/categoryScope';
import { ShopGoodsList } from './home/ShopGoodsList';

const ON_SALE = [1];

/** What a search in a stall, or one of its categories, finds. */
export default class SearchResultShopScreen extends SafeStateScreen<ScreenProps<'ROUTES_SEARCH_RESULT_SHOP'>> {
  private get scope(): StallGoodsScope {
    const { id, keyword } = this.navigationParams;
    return { id, keyword, itemStatus: ON_SALE, ...categoryScope(this.navigationParams) };
  }

  /** Back to the field where the keyword was typed, or on to it from a category. */
  private backToSearch = (change?: { keyword: string }): void => {
    const { routes = [], index = 0 } = Navigator.getNavigationState();
    if (routes[index - 1]?.name === 'ROUTES_SHOP_GOODS_SEARCH')
      return Navigator.back('ROUTES_SHOP_GOODS_SEARCH', change);
    const { id = 0, ...search } = this.navigationParams;
    const backTo = 'ROUTES_SHOP_DETAIL';
    return Navigator.to('ROUTES_SHOP_GOODS_SEARCH', { ...search, id, backTo, ...change });
  };

  override render() {
    const { keyword = '', categoryName, channel } = this.navigationParams;
    return (
      <Screen responsive targetStateKey={STATEKEYS.ITEMS_LIST_ACTIVE_ITEM}>
        <HeaderSearchBand
          type="tab"
          backButton="left"
          textInputProps={{
            value: keyword || categoryName,
            placeholder: '搜本档口宝贝、货号',
          }}
          onInputPress={() => this.backToSearch()}
          showClearButton={keyword !== ''}
          clearCallback={() => this.backToSearch({ keyword: '' })}
          style={{ paddingRight: 12 }}
        />
        <ShopGoodsList scope={this.scope} channel={channel} />
      </Screen>
    );
  }
}
