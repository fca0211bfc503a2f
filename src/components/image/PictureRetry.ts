import { useEffect } from 'react';
import { prefetchPicture } from '../../platform/picture';
import type { Candidate } from './imageSources';

/** Milliseconds before each try. */
const WAITS = [1500, 6000, 30_000, 120_000];

interface Props {
  source: Candidate;
  retries: number;
  /** Always the same function. */
  onTried: (isThere: boolean) => void;
}

/** Stands beside the grey mark and looks for the picture: the network may have been away for a moment only. */
export const PictureRetry = ({ source, retries, onTried }: Props) => {
  const uri = typeof source === 'number' ? undefined : source.uri;
  useEffect(() => {
    const wait = WAITS[retries];
    if (!uri || wait === undefined) return undefined;
    let isGone = false;
    const look = async (): Promise<void> => {
      const isThere = await prefetchPicture(uri);
      if (!isGone) onTried(isThere);
    };
    const timer = setTimeout(() => void look(), wait);
    return () => {
      isGone = true;
      clearTimeout(timer);
    };
  }, [uri, retries, onTried]);
  return null;
};
