/** The error of a failed call, with a text for the user. */
export interface Failure {
  msg?: string;
  code?: number | string;
}

export const toFailure = (error: unknown): Failure => (error ?? {}) as Failure;
