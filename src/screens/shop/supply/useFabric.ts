import { useEffect, useState } from 'react';
import { fetchFabric } from './fetchFabric';

/** Cards that are only scrolled past load nothing. */
const LOAD_DELAY = 200;

export const useFabric = (gid: number): string => {
  const [loaded, setLoaded] = useState({ gid, fabric: '' });
  useEffect(() => {
    let isUnmounted = false;
    const timer = setTimeout(() => {
      void fetchFabric(gid).then((fabric) => !isUnmounted && setLoaded({ gid, fabric }));
    }, LOAD_DELAY);
    return () => {
      isUnmounted = true;
      clearTimeout(timer);
    };
  }, [gid]);
  return loaded.gid === gid ? loaded.fabric : '';
};
