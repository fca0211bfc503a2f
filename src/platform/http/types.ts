export interface HttpRequest {
  url: string;
  method: string;
  headers: Record<string, string>;
  body?: string | FormData;
  signal: AbortSignal;
  /** Milliseconds. */
  timeout: number;
  /**
   * The keys that the server may have: Base64 texts of the SHA-256 digests of public keys. Without them, any
   * certificate that the system trusts will do.
   */
  pins?: readonly string[];
  /** No pinned request may use its connection afterwards. */
  isApart?: boolean;
}

export interface HttpAnswer {
  status: number;
  /** Absent on phones. */
  statusText?: string;
  headers: Record<string, string>;
  text: string;
}

/** Sends one request and reads the whole answer. Its failures are those of `failures.ts`. */
export type SendHttp = (request: HttpRequest) => Promise<HttpAnswer>;
