import { expect, it, vi } from 'vitest';
import { postForm } from './postForm';

/** A connection on which nothing moves. */
class SilentRequest {
  upload = {};
  onabort?: () => void;
  open = vi.fn();
  send = vi.fn();
  abort = (): void => this.onabort?.();
}

it.each([
  ['after a minute without progress as broken, so that callers try again', false, 'NetworkError'],
  ['as cancelled where people did that', true, 'AbortError'],
])('ends %s', async (_name, isCancelled, name) => {
  vi.stubGlobal('XMLHttpRequest', SilentRequest);
  const upload = new AbortController();
  const end = postForm(new FormData(), { url: '', fields: [], signal: upload.signal, onProgress: vi.fn() });
  const failure = expect(end).rejects.toMatchObject({ name });
  if (isCancelled) upload.abort();
  else await vi.advanceTimersByTimeAsync(61_000);
  await failure;
});
