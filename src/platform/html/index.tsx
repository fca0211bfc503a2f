import { useState, type ComponentType, type Ref } from 'react';
import { WebView } from 'react-native-webview';
import { useRestartLimit } from '../webview/useRestartLimit';
import type { HtmlViewProps } from './types';

export type * from './types';

/** Shows HTML, runs a script in it and takes its messages. */
export const HtmlView = (({ ref, onFail, ...props }) => {
  const [restarts, setRestarts] = useState(0);
  const mayRestart = useRestartLimit();
  const onProcessGone = (): void => (mayRestart() ? setRestarts(restarts + 1) : onFail?.());
  return (
    <WebView
      key={restarts}
      ref={ref as Ref<WebView>}
      {...props}
      onRenderProcessGone={onProcessGone}
      onContentProcessDidTerminate={onProcessGone}
    />
  );
}) satisfies ComponentType<HtmlViewProps>;
