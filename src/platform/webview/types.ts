import type { ComponentType } from 'react';

export interface WebPageProps {
  url: string;
  /** Read out for the frame. */
  title: string;
  /** The page has loaded, or failed to. */
  onSettled?: () => void;
  /**
   * Runs in each page after it has loaded, on phones only. It talks to the app with
   * `window.ReactNativeWebView.postMessage(text)`; in the browser a page does so itself, with `parent.postMessage`.
   */
  script?: string;
  onMessage?: (text: string) => void;
}

/** A page of the web that fills its place. */
export type WebPageView = ComponentType<WebPageProps>;
