import type { ComponentType, Ref } from 'react';
import { WebView } from 'react-native-webview';
import type { HtmlViewProps } from './types';

export type * from './types';

/** Shows HTML, runs a script in it and takes its messages. */
export const HtmlView = (({ ref, ...props }) => (
  <WebView ref={ref as Ref<WebView>} {...props} />
)) satisfies ComponentType<HtmlViewProps>;
