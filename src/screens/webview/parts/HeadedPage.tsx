import { useState } from 'react';
import { Screen, type ScreenProps } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { BrowserPage, type BrowserPageProps } from '@/components/web/BrowserPage';

export interface HeadedPageProps extends Omit<BrowserPageProps, 'onFail'>, Pick<ScreenProps, 'onBack' | 'backKey'> {
  /** The page has its own header, which replaces the app's once the page is loaded. */
  hasOwnHeader?: boolean;
}

/** A web page below its title. */
export const HeadedPage = ({ onBack, backKey, hasOwnHeader = false, onLoad: onShown, ...page }: HeadedPageProps) => {
  const [isShown, setIsShown] = useState(false);
  const isAlone = hasOwnHeader && isShown;
  return (
    <Screen
      headerTitle={isAlone ? undefined : page.title}
      onBack={onBack}
      backKey={backKey}
      style={isAlone && styles.alone}
    >
      <BrowserPage
        {...page}
        onLoad={() => {
          setIsShown(true);
          onShown?.();
        }}
        onFail={() => setIsShown(false)}
      />
    </Screen>
  );
};

const styles = Theme.createStyle({
  alone: { paddingTop: Theme.TOP_OFFSET, backgroundColor: Theme.color_background },
});
