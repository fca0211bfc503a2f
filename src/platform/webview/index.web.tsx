import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { isWebAddress } from './isWebAddress';
import type { WebPageProps, WebPageView } from './types';

export type * from './types';

/** What the sandbox's pages report about themselves. */
interface Report {
  frame?: 'ready' | 'go';
  title?: string;
  url?: string;
}

const fill = { border: 0, width: '100%', height: '100%' } as const;

/** The HTTP status of a page, 0 when its server can't be reached. Other sites don't reveal it. */
const statusOf = (url: string): Promise<number> =>
  fetch(url, { mode: new URL(url).origin === location.origin ? 'same-origin' : 'no-cors' }).then(
    ({ status }) => status || 200,
    () => 0,
  );

/**
 * Keeps the frame's history itself and gives each page a new frame: steps within one frame would enter the browser's
 * own history, which the app's back button uses.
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

  /** The browser's error page fires the frame's load event, too. */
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
