import { useState } from 'react';
import { Screen } from '../../../components/page/Screen';
import { BrowserPage } from '../../../components/web/BrowserPage';
import { pageTitle } from '../pageTitle';

interface Props {
  url?: string;
  title?: string;
  onMove?: () => void;
}

/** A page below its title, and nothing between it and the app. */
export const PlainPage = ({ url = '', title, onMove }: Props) => {
  const [shownTitle, setShownTitle] = useState(pageTitle(title));
  return (
    <Screen headerTitle={shownTitle}>
      <BrowserPage
        url={url}
        title={shownTitle}
        onMove={(page) => {
          setShownTitle(pageTitle(title, page));
          onMove?.();
        }}
      />
    </Screen>
  );
};
