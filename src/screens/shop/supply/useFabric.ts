import { useEffect, useState } from 'react';
import { fetchFabric } from './fetchFabric';

/** Cards that only pass by ask for nothing. */
const REST = 200;

export const useFabric = (gid: number): string => {
  const [known, setKnown] = useState({ gid, fabric: '' });
  useEffect(() => {
    let isGone = false;
    const timer = setTimeout(() => {
      void fetchFabric(gid).then((fabric) => !isGone && setKnown({ gid, fabric }));
    }, REST);
    return () => {
      isGone = true;
      clearTimeout(timer);
    };
  }, [gid]);
  return known.gid === gid ? known.fabric : '';
};
