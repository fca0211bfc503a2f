import { aborted, connectionFailure } from '../http/failures';
import type { FormPost } from './types';

/** Longer than a large photo takes on a poor network. */
const LONGEST = 120_000;

/** Only this kind of request tells how much has been sent. Any answer but a success is a failure. */
export const postForm = (body: FormData, { url, signal, onProgress }: FormPost): Promise<void> =>
  new Promise((resolve, reject) => {
    if (signal.aborted) return reject(aborted());
    const xhr = new XMLHttpRequest();
    const abort = (): void => xhr.abort();
    signal.addEventListener('abort', abort);
    xhr.upload.onprogress = ({ loaded, total }) => total > 0 && onProgress(loaded / total);
    xhr.onload = () => (xhr.status >= 200 && xhr.status < 300 ? resolve() : reject(new Error(`HTTP ${xhr.status}`)));
    xhr.onerror = () => reject(connectionFailure());
    xhr.ontimeout = () => reject(aborted());
    xhr.onabort = () => reject(aborted());
    xhr.onloadend = () => signal.removeEventListener('abort', abort);
    xhr.open('POST', url);
    xhr.timeout = LONGEST;
    xhr.send(body);
  });
