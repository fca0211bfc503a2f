import { useState } from 'react';
import { pageTitle } from '../pageTitle';
import { HeadedPage, type HeadedPageProps } from './HeadedPage';

interface Props extends Omit<HeadedPageProps, 'url' | 'title'> {
  url?: string;
  title?: string;
}

/** A web page whose title changes with navigation inside it. */
export const BrowsedPage = ({ url = '', title, onNavigate: onMove, ...page }: Props) => {
  const [shownTitle, setShownTitle] = useState(pageTitle(title));
  return (
    <HeadedPage
      {...page}
      url={url}
      title={shownTitle}
      onNavigate={(shown) => {
        setShownTitle(pageTitle(title, shown));
        onMove?.(shown);
      }}
    />
  );
};
