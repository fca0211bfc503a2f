interface RetryOptions {
  /** Milliseconds between two attempts. */
  interval?: number;
  max_tries?: number;
  /** Throws the last error unchanged. */
  throw_original?: boolean;
}

/** Throw it to stop retrying. */
export class StopError extends Error {}

/** Runs an operation until it succeeds. */
export const promiseRetry = async <Result>(
  operation: () => Promise<Result> | Result,
  { interval = 1000, max_tries = 5, throw_original = false }: RetryOptions = {},
): Promise<Result> => {
  for (let tries = 1; ; tries += 1) {
    try {
      return await operation();
    } catch (error) {
      if (error instanceof StopError) throw error;
      if (tries >= max_tries) throw throw_original ? error : new Error(`Failed ${tries} times`, { cause: error });
    }
    await new Promise((resolve) => setTimeout(resolve, interval));
  }
};
