import type { Ref } from 'react';
import type { WebViewProps } from 'react-native-webview';

export interface HtmlViewRef {
  stopLoading: () => void;
}

export type HtmlViewProps = WebViewProps & { ref?: Ref<HtmlViewRef> };
