import { NavigationContext } from '@react-navigation/native';
import { createContext, useContext, useLayoutEffect, type ReactNode } from 'react';
import { Navigator } from '@/framework/navigation/Navigator';
import { BackKey } from '../overlay/BackKey';

const leave = (): void => Navigator.back();

/** What the back button of a page's header does. */
export const GoBack = createContext<() => unknown>(leave);

interface Props {
  onBack: () => unknown;
  backKey?: string;
}

const BackGuard = ({ onBack, backKey }: Props) => {
  const navigation = useContext(NavigationContext);
  useLayoutEffect(() => {
    // A swipe would pass `onBack` by.
    navigation?.setOptions({ gestureEnabled: false });
    return () => navigation?.setOptions({ gestureEnabled: undefined });
  }, [navigation]);
  return <BackKey name={backKey} onPress={onBack} />;
};

/** Has a page's header and the phone's back key call `onBack`, if there is one, in place of going back. */
export const OwnBack = ({ onBack, backKey, children }: Partial<Props> & { children: ReactNode }) => (
  <GoBack value={onBack ?? leave}>
    {onBack && <BackGuard onBack={onBack} backKey={backKey} />}
    {children}
  </GoBack>
);
