/** One HTTP request as it reaches the sandbox, over a port or from a test in the same process. */
export interface WireRequest {
  method: string;
  /** Path and query below the sandbox's address. */
  url: URL;
  /** The address under which the client reached the sandbox; by default the URL's own origin. */
  address?: string;
  /** Names in lower case. */
  headers: Record<string, string | undefined>;
  body: Uint8Array;
}

export interface WireResponse {
  status: number;
  headers: Record<string, string>;
  body: string | Uint8Array;
  /** The connection breaks before the answer is complete. */
  isCutOff?: boolean;
}

/** Every answer of the platform: `code` 0 for success. */
export interface Envelope {
  code: number;
  msg: string;
  data?: unknown;
}

export const jsonResponse = (value: unknown, status = 200): WireResponse => ({
  status,
  headers: { 'content-type': 'application/json; charset=utf-8' },
  body: JSON.stringify(value),
});

export const textResponse = (body: string, status = 200, type = 'text/plain'): WireResponse => ({
  status,
  headers: { 'content-type': `${type}; charset=utf-8` },
  body,
});

/** A mistake in the request, which the response explains. */
export class BadRequest extends Error {}

export const readPath = (path: string): string => {
  try {
    return decodeURIComponent(path);
  } catch {
    throw new BadRequest(`"${path}" is no address`);
  }
};

export const readJson = (request: WireRequest): Record<string, unknown> => {
  const text = new TextDecoder().decode(request.body);
  try {
    return text ? (JSON.parse(text) as Record<string, unknown>) : {};
  } catch {
    throw new BadRequest('The body is no JSON');
  }
};
