import type { ComponentType, Ref } from 'react';

export interface WebPageHandle {
  /** One step back in the page's own history. */
  goBack: () => void;
  reload: () => void;
}

export interface ShownPage {
  url: string;
  /** Empty until the page has said it. */
  title: string;
  canGoBack: boolean;
}

export interface WebPageProps {
  ref?: Ref<WebPageHandle>;
  url: string;
  /** Read out for the frame. */
  title: string;
  userAgent?: string;
  /** How much of a page has come, up to 1. */
  onProgress?: (part: number) => void;
  onLoad?: () => void;
  /** Loading failed: with the HTTP status, or undefined when the server wasn't reached. */
  onFail?: (status?: number) => void;
  /** The address, the title or the history has changed. */
  onNavigate?: (page: ShownPage) => void;
  /**
   * Asked for every address that the frame is about to show: true keeps the page where it is. `from` are all pages that
   * may want to go there: while one is on its way, that is also the one before. Of the very first there are none.
   */
  intercept?: (url: string, from: readonly string[]) => boolean;
  /** Runs in each page after it has loaded. It talks to the app with `window.ReactNativeWebView.postMessage(text)`. */
  script?: string;
  /** `from` is the address or the origin of the page that speaks. */
  onMessage?: (text: string, from: string) => void;
}

/**
 * A page of the web that fills its place. In the browser, where only a page itself can tell what goes on in it, the
 * sandbox's pages report to this frame (`sandbox/pages/frameScript.ts`); others are shown, no more.
 */
export type WebPageView = ComponentType<WebPageProps>;
