import { render } from '@testing-library/react';
import type { ReactElement } from 'react';
import { expect, it } from 'vitest';
import { renderPicture } from '../../sandbox/pictures/renderPicture';
import { findGoods, goodsOfSite } from '../../sandbox/world/goods/goods';
import { goodsPicture } from '../../sandbox/world/goods/goodsPictures';
import { Root } from '@/components/overlay/Root';
import { ChannelPage } from '@/screens/search/channels/ChannelPage';
import {
  freeShippingChannel,
  homewareChannel,
  kidswearChannel,
  qualityChannel,
} from '@/screens/search/channels/channels';
import ItemSearchTitleScreen from '@/screens/search/ItemSearchTitleScreen';
import { PictureResults } from '@/screens/search/picture/PictureResults';
import SearchResultScreen from '@/screens/search/SearchResultScreen';
import { expectKept, watchRows } from './expectKept';
import { resetDrawer, settle } from './filters';
import { keepsGoods } from './keepsGoods';
import { startLists } from './startLists';

const lists = startLists();
const firstGoods = () => goodsOfSite(lists.sandbox.world, 42)[0]!;

/** Without its background, as the platform's own pictures are analysed. */
const picture = (): string => {
  const drawn = renderPicture(goodsPicture(firstGoods()).replace('/goods/', '/bare/'));
  return `data:image/png;base64,${Buffer.from(drawn!).toString('base64')}`;
};

const results = (params: object) => (
  <SearchResultScreen route={{ key: 'found', name: 'ROUTES_SEARCH_RESULT', params: { type: 'goods', ...params } }} />
);

const sameTitle = () => {
  const params = { item: { item_title: firstGoods().title } };
  return <ItemSearchTitleScreen route={{ key: 'title', name: 'ROUTES_ITEM_SEARCH_TITLE', params }} />;
};

it.each<[string, () => ReactElement]>([
  ['words', () => results({ keyword: '裙' })],
  ['a title', sameTitle],
  ['a picture', () => <PictureResults uri={picture()} zdid={42} />],
  ...[qualityChannel, freeShippingChannel, kidswearChannel, homewareChannel].map(
    (channel): [string, () => ReactElement] => [channel.title, () => <ChannelPage channel={channel} />],
  ),
])('a search by %s keeps what is chosen', async (_name, page) => {
  await expectKept(() => render(<Root>{page()}</Root>), keepsGoods(lists));
});

it('finds all goods again once a category is reset that the search began with', async () => {
  const rowsOf = watchRows<{ gid: number }>();
  render(<Root>{results({ keyword: '', selectRecommendCateId: 16 })}</Root>);
  const isNarrowed = () =>
    rowsOf().every(({ gid }) => findGoods(lists.sandbox.world, gid)?.category.top.name === '女装');
  await settle();
  expect(isNarrowed()).toBe(true);
  await resetDrawer();
  expect(isNarrowed()).toBe(false);
});
