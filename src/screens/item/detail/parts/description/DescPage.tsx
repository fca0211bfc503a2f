import { useMemo, useRef } from 'react';
import { View } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import { WebViewAutoHeight } from '@/components/web/WebViewAutoHeight';
import { getHtmlContent } from './getHtmlContent';
import { useHeightLimit } from './useHeightLimit';

/** Links in the description are disabled: only the page itself may load. */
const isOwnPage = ({ url }: { url: string }): boolean => url === 'about:blank' || url.startsWith('data:');

/** The description as the stall wrote it. */
export const DescPage = ({ html }: { html: string }) => {
  const box = useRef<View>(null);
  const maxHeight = useHeightLimit(box);
  const source = useMemo(() => ({ html: getHtmlContent(html) }), [html]);
  return (
    <View ref={box} collapsable={false}>
      <WebViewAutoHeight
        source={source}
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={isOwnPage}
        scalesPageToFit={Theme.isIOS}
        width={Theme.SCREEN_WIDTH}
        style={{ minHeight: Theme.SCREEN_HEIGHT, maxHeight }}
      />
    </View>
  );
};
