import { createContext, useCallback, useEffect, useMemo, useState, type ReactNode } from 'react';
import { stateKey } from '../store/stateKey';
import { Store } from '../store/Store';
import { userEvents, type LoggedUser } from './userEvents';

interface UserContextValue {
  user?: LoggedUser;
  updateUser?: (user: LoggedUser) => void;
}

/** The signed-in user, for cards that must not render again at every change of the user's data. */
export const UserContext = createContext<UserContextValue>({});

const USER = stateKey<LoggedUser>('user');

const isSameUser = (one: LoggedUser, other: LoggedUser): boolean =>
  one.info?.id === other.info?.id && Boolean(one.isLogged) === Boolean(other.isLogged);

export const UserContextProvider = ({ children }: { children: ReactNode }) => {
  const [user, setUser] = useState<LoggedUser>({});

  const updateUser = useCallback((next: LoggedUser) => {
    const { info, account, isLogged } = next;
    setUser((current) => (isSameUser(current, next) ? current : { info, account, isLogged }));
  }, []);

  useEffect(() => {
    let last: unknown;
    const syncFromStore = (): void => {
      const stored = Store.getStored(USER);
      if (stored !== last) updateUser(Store.get(USER) ?? {});
      last = stored;
    };
    syncFromStore();
    const stops = [userEvents.on('userUpdate', updateUser), Store.subscribe(syncFromStore)];
    return () => stops.forEach((stop) => stop());
  }, [updateUser]);

  const value = useMemo(() => ({ user, updateUser }), [user, updateUser]);
  return <UserContext value={value}>{children}</UserContext>;
};
