import type { ReactElement } from 'react';
import { MainBar } from '../../../components/bottombar/MainBar';
import type { PlaceholderProps } from '../../../components/page/Placeholder';
import { ApiClient } from '../../../framework/api/ApiClient';
import type { GoodsRow } from '../../../framework/api/records/goods';
import type { ShopGoodsListQuery } from '../../../framework/api/records/goodsSearch';
import { Navigator } from '../../../framework/navigation/Navigator';
import type { Id } from '../../../framework/navigation/ScreenParams';
import { Store } from '../../../framework/store/Store';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { useStored } from '../../../framework/store/useStored';
import { CallList } from '../../../parts/list/CallList';
import { machiningParams, machiningRes } from '../../../parts/shop/goods/ShopGoodsListMapper';
import { NewsGoodRow } from './NewsGoodRow';

interface Props {
  /** The stall that posts. */
  sid: Id;
  /** What is searched; without it there are all goods, the latest first. */
  keyword?: string;
  header?: ReactElement;
  whenEmpty: PlaceholderProps;
}

const ON_SALE = [1];

const toggle = ({ gid, gid_unique }: GoodsRow): void => {
  const selectedGid = String(gid);
  const isChosen = Store.get(STATEKEYS.NEWS_SELECTED_GOOD)?.selectedGid === selectedGid;
  Store.update(
    STATEKEYS.NEWS_SELECTED_GOOD,
    isChosen ? { selectedGid: '', selectedGidUnique: '' } : { selectedGid, selectedGidUnique: gid_unique ?? '' },
  );
};

/** The goods of a stall, of which one can be chosen for the next post, and the way on to that. */
export const GoodsChoice = ({ sid, keyword, header, whenEmpty }: Props) => {
  const { selectedGid: gid, selectedGidUnique = '' } = useStored(STATEKEYS.NEWS_SELECTED_GOOD) ?? {};
  const words = keyword?.split(/\s+/);
  const goOn = (): void => {
    if (gid) Navigator.to('ROUTES_NEWS_EDIT_GOOD', { sid, gid, gid_unique: selectedGidUnique });
  };
  return (
    <>
      <CallList
        api={(query: ShopGoodsListQuery) => ApiClient.market.getShopGoodsList(query)}
        params={{ ...machiningParams({ id: sid, keyword, sort: keyword ? '' : 'new_desc' }), itemStatus: ON_SALE }}
        transformRes={({ data }) => machiningRes(data)}
        keyOf={(row: GoodsRow) => row.gid}
        header={header}
        whenEmpty={whenEmpty}
        extraData={gid}
        renderItem={({ item }) => (
          <NewsGoodRow good={item} checked={String(item.gid) === gid} keywords={words} onChange={toggle} />
        )}
      />
      <MainBar name="下一步" disabled={!gid} onPress={goOn} />
    </>
  );
};
