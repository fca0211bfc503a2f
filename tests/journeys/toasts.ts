import type { Page } from 'playwright-core';

declare global {
  interface Window {
    /** What toasts have said and no journey has heard yet. */
    said?: string[];
  }
}

/** Runs in the page. */
const noteToasts = (): void => {
  const said: string[] = [];
  window.said = said;
  let shown: string[] = [];
  new MutationObserver(() => {
    const now = [...document.querySelectorAll('[role=alert]')].map(({ textContent }) => textContent);
    said.push(...now.filter((text) => !shown.includes(text)));
    shown = now;
  }).observe(document, { childList: true, characterData: true, subtree: true });
};

/** Runs in the page. Each is heard once, and those before it no more. */
const takeToast = (text: string): boolean => {
  const place = window.said?.findIndex((one) => one.includes(text)) ?? -1;
  return Boolean(window.said?.splice(0, place + 1).length);
};

/** Most toasts last a second, in which a busy machine may not look: what they say is noted before the app starts. */
export const listenToToasts = async (page: Page): Promise<(text: string) => Promise<void>> => {
  await page.addInitScript(noteToasts);
  return async (text) => {
    await page.waitForFunction(takeToast, text);
  };
};
