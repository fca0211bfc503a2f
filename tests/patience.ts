/** How long a test waits for something to come true: a busy machine takes its time. */
export const PATIENCE = 10_000;
