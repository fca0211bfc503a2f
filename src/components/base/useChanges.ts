import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import type { Changes } from '../../framework/events/changes';
import { useStableHandler } from '../form/useStableHandler';
import { hearChanges, type Look } from './hearChanges';

/** `hearChanges` of the class screens for function parts: as long as they are mounted. */
export const useChanges = <Name extends keyof Changes>(name: Name, look: Look<Name>): void => {
  const navigation = useContext(NavigationContext);
  const latest = useStableHandler(look);
  useEffect(() => hearChanges(name, latest, navigation), [name, latest, navigation]);
};
