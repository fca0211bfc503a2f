import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { isWebAddress } from './isWebAddress';
import type { WebPageProps, WebPageView } from './types';

export type * from './types';

/** What the sandbox's pages tell about themselves. */
interface Report {
  frame?: 'ready' | 'go';
  title?: string;
  url?: string;
}

const fill = { border: 0, width: '100%', height: '100%' } as const;

/** What a server says about a page, 0 when it can't be reached. Other sites don't let on. */
const statusOf = (url: string): Promise<number> =>
  fetch(url, { mode: new URL(url).origin === location.origin ? 'same-origin' : 'no-cors' }).then(
    ({ status }) => status || 200,
    () => 0,
  );

/**
 * The steps within the frame are kept here: each page gets a new frame, since steps of a frame of its own would get
 * into the browser's history, which the app goes back by.
 */
export const WebPage = (({ ref, url, title, script, onMessage, ...handlers }: WebPageProps) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const isReady = useRef(false);
  const [{ pages, count }, setShown] = useState({ pages: [url], count: 0 });
  const address = pages.at(-1) ?? url;

  const show = (next: string[]): void => {
    isReady.current = false;
    setShown({ pages: next, count: count + 1 });
    handlers.onProgress?.(0.2);
  };

  useImperativeHandle(ref, () => ({
    goBack: () => pages.length > 1 && show(pages.slice(0, -1)),
    reload: () => show(pages),
  }));

  const onFrameMessage = useEffectEvent(({ source, origin, data }: MessageEvent<string | Report | null>) => {
    const page = frame.current?.contentWindow;
    if (!page || source !== page) return;
    if (typeof data === 'string') return onMessage?.(data, origin);
    const next = String(data?.url);
    if (data?.frame === 'go' && isWebAddress(next) && !handlers.intercept?.(next, [origin])) show([...pages, next]);
    if (data?.frame === 'ready') {
      isReady.current = true;
      if (script) page.postMessage({ script }, origin);
      handlers.onNavigate?.({ url: address, title: data.title ?? '', canGoBack: pages.length > 1 });
    }
  });
  useEffect(() => {
    const listener = (event: MessageEvent): void => onFrameMessage(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  const interceptFirst = useEffectEvent(() => handlers.intercept?.(url, []));
  useEffect(() => void interceptFirst(), []);

  /** A frame loads the browser's error page just as well. */
  const onFrameLoaded = async (): Promise<void> => {
    const status = isReady.current ? 200 : await statusOf(address);
    if (status && status < 400) handlers.onLoad?.();
    else handlers.onFail?.(status || undefined);
    handlers.onProgress?.(1);
  };

  return (
    <iframe
      key={count}
      ref={frame}
      src={address}
      title={title}
      allow="autoplay; fullscreen"
      sandbox="allow-scripts allow-same-origin allow-forms allow-popups"
      style={fill}
      onLoad={() => void onFrameLoaded()}
    />
  );
}) satisfies WebPageView;
