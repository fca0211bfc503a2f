import type { GoodsQuery } from '@/framework/api/records/goods';
import type { Account } from '../world/accounts';
import { signedIn, type Caller } from './answer';

/** Only signed-in users have likes. */
export const viewerOf = ({ like }: Pick<GoodsQuery, 'like'>, caller: Caller): Account | undefined =>
  like?.length ? signedIn(caller) : caller.user;
