import { Toast } from '@/components/overlay/Toast';
import { ApiClient } from '@/framework/api/ApiClient';
import type { Factory } from '@/framework/api/records/factory';
import { changes } from '@/framework/events/changes';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { isFollowPending, requestFollow } from '@/utils/follow/requestFollow';
import { ensureLogin } from '@/utils/user/ensureLogin';

type Collected = Pick<Factory, 'id' | 'isCollect'>;

const KEY = STATEKEYS.USER_FACTORY_COLLECTS;

const requestName = (id: number): string => `factory ${id}`;

const mark = (marks: Record<string, boolean>): void => Store.merge(KEY, marks);

/** Stores the collected state from a fresh answer, so that all rows and pages of a factory show the same. */
export const cacheCollects = (factories: readonly Collected[]): void =>
  mark(
    Object.fromEntries(
      factories
        .filter(({ id }) => !isFollowPending(requestName(id)))
        .map(({ id, isCollect }) => [id, Boolean(isCollect)]),
    ),
  );

export const isCollected = ({ id, isCollect }: Collected): boolean => Store.get(KEY)?.[id] ?? Boolean(isCollect);

/** Collects a factory, or removes it from the collected ones; a guest logs in first. */
export const toggleCollect = async (factory: Collected): Promise<void> => {
  // The state that the user saw counts: after the login, the factory may turn out to be collected already.
  const wasFollowed = isCollected(factory);
  if (!(await ensureLogin())) return;
  const { id } = factory;
  const words = wasFollowed ? '取消收藏' : '收藏';
  const { collect, cancelCollect } = ApiClient.factory;
  try {
    const serverState = await requestFollow({
      name: requestName(id),
      isFollowed: !wasFollowed,
      wasFollowed,
      show: (isFollowed) => mark({ [id]: isFollowed }),
      send: (isFollowed) => (isFollowed ? collect : cancelCollect)({ factoryID: id }),
    });
    if (serverState !== wasFollowed) Toast.success(`${words}成功`);
    if (serverState && !wasFollowed) changes.emit('factories', [id]);
  } catch (error) {
    console.log('工厂收藏未更新', error);
    Toast.fail(`${words}失败`);
  }
};
