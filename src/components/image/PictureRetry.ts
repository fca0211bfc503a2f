import { useEffect } from 'react';
import { prefetchPicture } from '../../platform/picture';
import type { Candidate } from './imageSources';

/** Milliseconds before each try. */
const DELAYS = [1500, 6000, 30_000, 120_000];

interface Props {
  source: Candidate;
  retries: number;
  /** Always the same function. */
  onRetried: (isAvailable: boolean) => void;
}

/** Retries a failed picture with growing delays: the network may have been lost for a moment only. */
export const PictureRetry = ({ source, retries, onRetried: onTried }: Props) => {
  const uri = typeof source === 'number' ? undefined : source.uri;
  useEffect(() => {
    const wait = DELAYS[retries];
    if (!uri || wait === undefined) return undefined;
    let isGone = false;
    const retry = async (): Promise<void> => {
      const isAvailable = await prefetchPicture(uri);
      if (!isGone) onTried(isAvailable);
    };
    const timer = setTimeout(() => void retry(), wait);
    return () => {
      isGone = true;
      clearTimeout(timer);
    };
  }, [uri, retries, onTried]);
  return null;
};
