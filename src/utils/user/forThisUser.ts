import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';

/** The user whose data the app shows. Their login may have expired. */
export const userId = (): number | undefined => Store.get(STATEKEYS.USER_INFO)?.id;

/** Resolves with the answer, or rejects if another user has signed in meanwhile. */
export const forThisUser = async <Answer>(work: Promise<Answer>): Promise<Answer> => {
  const requester = userId();
  const answer = await work;
  if (userId() !== requester) throw new Error('登录账号已切换');
  return answer;
};
