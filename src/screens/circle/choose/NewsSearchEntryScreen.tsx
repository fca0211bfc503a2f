import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { Navigator } from '@/framework/navigation/Navigator';
import { SearchEntryPage } from '@/parts/search/SearchEntryPage';
import { suggestGoods } from '@/parts/shop/goods/suggestGoods';

/** The search field for the goods of a stall to post about. */
export default function NewsSearchEntryScreen({ route, navigation }: ScreenProps<'ROUTES_NEWS_SEARCH_ENTRY'>) {
  const sid = route?.params?.sid ?? 0;
  return (
    <SearchEntryPage
      navigation={navigation}
      placeholder="搜商品、货号"
      suggest={(keyword) => suggestGoods({ id: sid }, keyword)}
      onSearch={(keyword) => Navigator.to('ROUTES_NEWS_SEARCH_RESULT', { keyword, sid })}
    />
  );
}
