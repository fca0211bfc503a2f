import type { Ref } from 'react';
import type { WebViewProps } from 'react-native-webview';

export interface HtmlViewRef {
  stopLoading: () => void;
}

export interface HtmlViewProps extends WebViewProps {
  ref?: Ref<HtmlViewRef>;
  /** The page ends its own process each time it is shown. */
  onFail?: () => void;
}
