import { createRef } from 'react';
import type { WebViewMessageEvent } from 'react-native-webview';
import { SafeStateComp } from '../base/SafeStateComp';
import * as Theme from '../theme/Theme';
import type { HtmlViewProps, HtmlViewRef } from '@/platform/html';
import { HtmlPage } from './HtmlPage';
import { pageScript } from './pageScript';

export interface WebViewAutoHeightProps extends Omit<HtmlViewProps, 'ref'> {
  /** Adapts to the height that the page reports; otherwise `defaultHeight` is used. */
  autoHeight?: boolean;
  defaultHeight?: number;
  width?: number;
}

interface State {
  webViewHeight?: number;
}

/** HTML in its full height, so that it scrolls together with the page around it. */
export class WebViewAutoHeight extends SafeStateComp<WebViewAutoHeightProps, State> {
  override state: State = { webViewHeight: this.props.defaultHeight };

  private view = createRef<HtmlViewRef>();

  stopLoading = (): void => this.view.current?.stopLoading();

  private onHeightMessage = ({ nativeEvent }: WebViewMessageEvent): void => {
    const webViewHeight = Number.parseInt(nativeEvent.data, 10) || 0;
    if (webViewHeight !== this.state.webViewHeight) this.setStateSafely({ webViewHeight });
  };

  override render() {
    const { autoHeight = true, defaultHeight, scrollEnabled = false, style, width, ...props } = this.props;
    const height = (autoHeight ? this.state.webViewHeight : defaultHeight) || 0;
    return (
      <HtmlPage
        ref={this.view}
        javaScriptEnabled
        automaticallyAdjustContentInsets
        allowsFullscreenVideo
        scrollEnabled={scrollEnabled}
        injectedJavaScript={pageScript}
        onMessage={this.onHeightMessage}
        {...props}
        style={[{ width: width ?? Theme.SCREEN_WIDTH }, style, height > Theme.SCREEN_HEIGHT && { height }]}
      />
    );
  }
}
