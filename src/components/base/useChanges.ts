import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import type { Changes } from '@/framework/events/changes';
import { useStableHandler } from '../form/useStableHandler';
import { reloadAfterAway, type TimeAway } from './reloadAfterAway';
import { subscribeToChanges, type ChangesHandler } from './subscribeToChanges';

/** `subscribeToChanges` for function components, while they are mounted. */
export const useChanges = <Name extends keyof Changes>(name: Name, onChange: ChangesHandler<Name>): void => {
  const navigation = useContext(NavigationContext);
  const latest = useStableHandler(onChange);
  useEffect(() => subscribeToChanges(name, latest, navigation), [name, latest, navigation]);
};

/** `reloadAfterAway` for function components, or `runAfterAway` as `watch`. */
export const useReloadAfterAway = (away: TimeAway, reload: () => unknown, watch = reloadAfterAway): void => {
  const navigation = useContext(NavigationContext);
  const latest = useStableHandler(reload);
  useEffect(() => watch(away, latest, navigation), [away, latest, navigation, watch]);
};
