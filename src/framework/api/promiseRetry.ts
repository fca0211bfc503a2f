interface RetryOptions {
  /** Milliseconds between two tries. */
  interval?: number;
  max_tries?: number;
  /** The last failure passes on unchanged. */
  throw_original?: boolean;
}

/** Ends the tries at once. */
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
