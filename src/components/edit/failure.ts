/** What a failed call tells the user. */
export interface Failure {
  msg?: string;
  code?: number | string;
}

export const toFailure = (error: unknown): Failure => (error ?? {}) as Failure;
