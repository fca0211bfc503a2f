import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import type { Changes } from '../../framework/events/changes';
import { useStableHandler } from '../form/useStableHandler';
import { hearChanges, reloadAfter, type Away, type Look } from './hearChanges';

/** `hearChanges` of the class screens for function parts: as long as they are mounted. */
export const useChanges = <Name extends keyof Changes>(name: Name, look: Look<Name>): void => {
  const navigation = useContext(NavigationContext);
  const latest = useStableHandler(look);
  useEffect(() => hearChanges(name, latest, navigation), [name, latest, navigation]);
};

/** `reloadAfter` of the class screens for function parts. */
export const useReloadAfter = (away: Away, reload: () => unknown): void => {
  const navigation = useContext(NavigationContext);
  const latest = useStableHandler(reload);
  useEffect(() => reloadAfter(away, latest, navigation), [away, latest, navigation]);
};
