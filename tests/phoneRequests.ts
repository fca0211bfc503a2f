import { vi } from 'vitest';
import * as http from '@/platform/http';
import { sendByXhr } from '@/platform/http/xhr';

export type Phone = 'Android' | 'iPhone';

/** Timers of the app run with the next frame. */
const FRAME = 16;

type End = 'onload' | 'onerror' | 'ontimeout' | 'onabort';

/**
 * The toolkit's XMLHttpRequest. An iPhone tells that the time is over (`RCTNetworking.mm`). Android tells it as any other
 * failure (`NetworkEventUtil.kt` knows only SocketTimeoutException, the limit of a call ends it with another one).
 */
const requestOf = (phone: Phone) =>
  class {
    status = 0;
    responseText = '';
    timeout = 0;
    onload?: () => void;
    onerror?: () => void;
    ontimeout?: () => void;
    onabort?: () => void;
    onloadend?: () => void;

    private hasEnded = false;
    private readonly connection = new AbortController();
    private readonly headers: Record<string, string> = {};
    private answerHeaders = '';
    private method = '';
    private url = '';

    open(method: string, url: string): void {
      Object.assign(this, { method, url });
    }

    setRequestHeader(name: string, value: string): void {
      this.headers[name] = value;
    }

    getAllResponseHeaders(): string {
      return this.answerHeaders;
    }

    abort(): void {
      this.end('onabort');
    }

    send(body: BodyInit | null): void {
      // Comes before the app's own limit, which waits for its frame.
      setTimeout(() => this.end(phone === 'iPhone' ? 'ontimeout' : 'onerror', 'timeout'), this.timeout - FRAME);
      void this.exchange(body).then(
        (text) => this.end('onload', text),
        (error: Error) => this.end('onerror', error.message),
      );
    }

    private async exchange(body: BodyInit | null): Promise<string> {
      const { url, method, headers, connection } = this;
      const answer = await fetch(url, { method, headers, body, signal: connection.signal });
      const text = await answer.text();
      this.status = answer.status;
      this.answerHeaders = [...answer.headers].map(([name, value]) => `${name}: ${value}\r\n`).join('');
      return text;
    }

    private end(event: End, text = ''): void {
      if (this.hasEnded) return;
      this.hasEnded = true;
      this.responseText = text;
      this.connection.abort();
      this[event]?.();
      this.onloadend?.();
    }
  };

/** For this test, requests go the way they go on a phone. Call what it returns before faked time ends. */
export const sendAsOn = (phone: Phone): (() => void) => {
  const timer = globalThis.setTimeout;
  globalThis.setTimeout = ((run: () => void, time = 0) => timer(run, time + FRAME)) as typeof setTimeout;
  vi.stubGlobal('XMLHttpRequest', requestOf(phone));
  vi.spyOn(http, 'sendHttp').mockImplementation(sendByXhr);
  return () => void (globalThis.setTimeout = timer);
};
