import { useMemo } from 'react';
import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { SearchEntryPage } from '@/parts/search/SearchEntryPage';
import { saveKeyword } from '@/parts/search/searchHistory';
import { SearchHistoryPanel } from '@/parts/search/SearchHistoryPanel';
import { suggestGoods } from '@/parts/shop/goods/suggestGoods';
import { categoryScope } from './home/categoryScope';

/** Where the keyword for a search in one stall is typed. */
export default function ShopGoodsSearchScreen({ route, navigation }: ScreenProps<'ROUTES_SHOP_GOODS_SEARCH'>) {
  const { id = 0, channel, cid, isVoskCategory, categoryName, backTo } = route?.params ?? {};
  const { params } = route ?? {};
  // The results screen passes the text back for editing.
  const start = useMemo(() => ({ keyword: params?.keyword ?? params?.categoryName }), [params]);
  return (
    <SearchEntryPage
      navigation={navigation}
      placeholder="请输入宝贝关键字或货号"
      start={start}
      suggest={(keyword) => suggestGoods({ id, ...categoryScope({ cid, isVoskCategory }) }, keyword)}
      onSearch={(keyword) => {
        saveKeyword(STATEKEYS.SEARCH_HISTORY, keyword, true);
        const category = { cid, isVoskCategory, categoryName };
        // The category's name stands in the field at first: it asks for all its goods.
        const words = keyword === categoryName ? {} : { keyword };
        Navigator.to('ROUTES_SEARCH_RESULT_SHOP', { id, channel, ...category, ...words });
      }}
      band={{ showStuButton: true, onBackPress: () => Navigator.back(backTo) }}
    >
      {({ search, isHidden }) => (
        <SearchHistoryPanel kind="goods" history={STATEKEYS.SEARCH_HISTORY} isHidden={isHidden} onSearch={search} />
      )}
    </SearchEntryPage>
  );
}
