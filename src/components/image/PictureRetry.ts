import { useEffect } from 'react';
import { prefetchPicture } from '@/platform/picture';
import type { Candidate } from './imageSources';

/** Milliseconds before each attempt. */
const DELAYS = [1500, 6000, 30_000, 120_000];

interface Props {
  source: Candidate;
  retries: number;
  /** Must be a stable function. */
  onRetried: (isAvailable: boolean) => void;
}

/** Retries a failed picture with growing delays, since the network may only have been lost for a moment. */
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
