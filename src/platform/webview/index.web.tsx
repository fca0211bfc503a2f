import { useEffect, useRef } from 'react';
import type { WebPageProps, WebPageView } from './types';

const fill = { border: 0, width: '100%', height: '100%' } as const;

export const WebPage = (({ url, title, onSettled, onMessage }: WebPageProps) => {
  const frame = useRef<HTMLIFrameElement>(null);

  useEffect(() => {
    const hear = ({ source, data }: MessageEvent): void => {
      if (source === frame.current?.contentWindow && typeof data === 'string') onMessage?.(data);
    };
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  }, [onMessage]);

  return <iframe ref={frame} src={url} title={title} style={fill} onLoad={onSettled} onError={onSettled} />;
}) satisfies WebPageView;
