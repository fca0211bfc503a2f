export interface ApiFailure {
  code: number;
  msg: string;
  data?: unknown;
}

/** An error that a service reports in its answer. */
export class ApiError extends Error {
  readonly code: number;
  readonly msg: string;
  readonly data?: unknown;

  constructor({ code, msg, data }: ApiFailure) {
    super();
    this.code = code;
    this.msg = msg;
    this.data = data;
  }
}
