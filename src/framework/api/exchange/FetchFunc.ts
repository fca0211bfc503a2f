import type { HttpAnswer, HttpRequest } from '@/platform/http/types';

export type RequestInit = Omit<HttpRequest, 'url' | 'pins'>;

export interface ExchangeResponse extends HttpAnswer {
  /** True for the status 200 or 201 only. */
  ok: boolean;
}

/** Performs one HTTPS request. */
export type FetchFunc = (url: string, init: RequestInit) => Promise<ExchangeResponse>;
