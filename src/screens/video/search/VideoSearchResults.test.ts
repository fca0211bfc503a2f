import { expect, it } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { apiMap } from '@/framework/api/apiMap';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { SITE_ALL } from '@/utils/market/SITE_ALL';
import { VideoSearchResults } from './VideoSearchResults';

const sandbox = startSandbox();

const choose = (zdid: number): void => Store.update(STATEKEYS.SITE_CURRENT_SITE, { ...SITE_ALL, zdid });

it('goes on in the city of its rows, also after a failed reload in another one', async () => {
  const asked: string[] = [];
  sandbox.answer(apiMap.video.getVidepGoodSearchResult, ({ siteId, page }) => {
    asked.push(`${siteId} ${page}`);
    return { productList: [{ gid: Number(page) }] } as never;
  });
  choose(42);
  const videos = new VideoSearchResults('裙');
  await videos.refresh();
  choose(52);
  addFault(sandbox.world, { on: 'search', status: 500, times: 1 });
  await videos.refresh();
  await videos.loadMore();
  expect(asked).toEqual(['42 1', '42 2']);
});
