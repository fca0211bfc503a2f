import { useEffect, useState } from 'react';
import type { RequestError } from '../../../framework/api/RequestError';
import { toRequestError } from '../../../framework/api/toRequestError';

interface Loading {
  isLoading: boolean;
  failure?: RequestError;
  reload: () => void;
}

/** Loads when the page opens and whenever `what` is another one. Only the latest try counts. */
export const useLoading = (load: () => Promise<unknown>, what?: unknown): Loading => {
  const [state, setState] = useState<Omit<Loading, 'reload'>>({ isLoading: true });
  const [attempt, setAttempt] = useState(0);
  useEffect(() => {
    let isLatest = true;
    const tell = (next: Omit<Loading, 'reload'>): void => {
      if (isLatest) setState(next);
    };
    tell({ isLoading: true });
    load().then(
      () => tell({ isLoading: false }),
      (error: unknown) => tell({ isLoading: false, failure: toRequestError(error) }),
    );
    return () => void (isLatest = false);
  }, [load, what, attempt]);
  return { ...state, reload: () => setAttempt(attempt + 1) };
};
