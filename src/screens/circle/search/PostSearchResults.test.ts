import { expect, it } from 'vitest';
import { accountOfScenario } from '@/sandbox/world/accounts';
import { allPosts } from '@/sandbox/world/posts/posts';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { PostSearchResults } from './PostSearchResults';

const sandbox = startSandbox();

it('finds the posts of every stall of the user, not only of the one they act for', async () => {
  signInAs(sandbox, 'seller-many');
  const id = accountOfScenario(sandbox.world, 'seller-many')?.id;
  const own = allPosts(sandbox.world).filter(({ stall }) => stall.ownerId === id);
  const latest = new Map(own.map((post) => [post.stall.sid, post]));
  expect(latest.size).toBeGreaterThan(1);
  Store.update(STATEKEYS.USER_SHOP_INFO, { sid: own[0]?.stall.sid } as never);
  for (const { id: postId, itemNo } of latest.values()) {
    const posts = new PostSearchResults({ keyword: itemNo, isOwn: true });
    await posts.refresh();
    expect(posts.view.rows.map((row) => row.id)).toContain(postId);
  }
});
