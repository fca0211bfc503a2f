import { useRef, useState, type RefObject } from 'react';
import { View } from 'react-native';
import { WebPage, type WebPageHandle, type WebPageProps } from '@/platform/webview';
import { isWebAddress } from '@/platform/webview/isWebAddress';
import { LoadingScreen } from '../page/LoadingScreen';
import { Placeholder } from '../page/Placeholder';
import * as Theme from '../theme/Theme';

export interface BrowserPageProps extends Omit<WebPageProps, 'ref' | 'onProgress'> {
  ref?: RefObject<WebPageHandle | null>;
  /** False shows the first page while it is still loading. */
  isCovered?: boolean;
}

/** A web page with a loading state, and a retry button when it fails. */
export const BrowserPage = ({ ref, isCovered = true, onLoad: onShown, onFail, ...page }: BrowserPageProps) => {
  const own = useRef<WebPageHandle>(null);
  const view = ref ?? own;
  const [status, setStatus] = useState<'loading' | 'shown' | 'networking' | 'default'>('loading');
  const [progress, setProgress] = useState(0);

  const showPage = (): void => {
    setStatus('shown');
    onShown?.();
  };
  const fail = (httpStatus?: number): void => {
    setStatus(httpStatus ? 'default' : 'networking');
    onFail?.(httpStatus);
  };
  const retry = (): void => {
    setStatus('loading');
    view.current?.reload();
  };

  if (!isWebAddress(page.url))
    return <Placeholder type="default" title="页面打不开" message="链接地址无效" style={styles.page} />;
  return (
    <View style={styles.page}>
      <WebPage ref={view} {...page} onLoad={showPage} onProgress={setProgress} onFail={fail} />
      {status === 'shown' && progress < 1 && <View style={[styles.progress, { width: `${progress * 100}%` }]} />}
      {status === 'loading' && isCovered && <LoadingScreen type="screen" style={styles.cover} />}
      {(status === 'networking' || status === 'default') && (
        <Placeholder type={status} buttonOnPress={retry} style={styles.cover} />
      )}
    </View>
  );
};

const styles = Theme.createStyle({
  page: { flex: 1, width: '100%', backgroundColor: Theme.color_background },
  cover: { ...Theme.absoluteFillObject, backgroundColor: Theme.color_background },
  progress: { position: 'absolute', top: 0, left: 0, height: 2, backgroundColor: Theme.color_base_ },
});
