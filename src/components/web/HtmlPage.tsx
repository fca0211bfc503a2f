import { useState } from 'react';
import { HtmlView, type HtmlViewProps } from '@/platform/html';
import { Placeholder } from '../page/Placeholder';
import * as Theme from '../theme/Theme';

/** HTML with a retry button where the phone can't show it. */
export const HtmlPage = (props: Omit<HtmlViewProps, 'onFail'>) => {
  const [hasFailed, setFailed] = useState(false);
  return hasFailed ? (
    <Placeholder type="default" buttonOnPress={() => setFailed(false)} style={[props.style, styles.white]} />
  ) : (
    <HtmlView {...props} onFail={() => setFailed(true)} />
  );
};

const styles = Theme.createStyle({ white: { backgroundColor: Theme.color_background } });
