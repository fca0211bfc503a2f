import { Fragment, useState, type ReactNode } from 'react';
import { childKey } from '../../framework/store/stateKey';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { useStored } from '../../framework/store/useStored';

/**
 * Pages that begin anew for another user, who has other follows and likes. Who signs in as a guest, for example to like a
 * post, keeps them.
 */
export const ForEachUser = ({ children }: { children: ReactNode }) => {
  const userId = useStored(childKey(STATEKEYS.USER_INFO, 'id'));
  const [reader, setReader] = useState({ userId, count: 0 });
  if (reader.userId !== userId) setReader({ userId, count: reader.count + (reader.userId ? 1 : 0) });
  return <Fragment key={reader.count}>{children}</Fragment>;
};
