import { useState, type ComponentType, type Ref } from 'react';
import { WebView } from 'react-native-webview';
import type { HtmlViewProps } from './types';

export type * from './types';

/** Shows HTML, runs a script in it and takes its messages. */
export const HtmlView = (({ ref, ...props }) => {
  const [restarts, setRestarts] = useState(0);
  /** Phones end the process that draws pages when they need its memory. */
  const startAgain = (): void => setRestarts(restarts + 1);
  return (
    <WebView
      key={restarts}
      ref={ref as Ref<WebView>}
      {...props}
      onRenderProcessGone={startAgain}
      onContentProcessDidTerminate={startAgain}
    />
  );
}) satisfies ComponentType<HtmlViewProps>;
