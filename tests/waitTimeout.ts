/** How long a test waits for a condition: a busy machine is slow. */
export const WAIT_TIMEOUT = 10_000;
