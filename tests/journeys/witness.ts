import { mkdirSync, writeFileSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { getCurrentTest } from 'vitest/suite';

const FOLDER = '.cache/failed';
const MOST_LINES = 300;

/** Remembers what a page asks and says; `tell` leaves that beside a picture where the journey has failed. */
export const witness = (page: Page) => {
  const start = Date.now();
  const lines: string[] = [];
  const note = (what: string): void => {
    lines.push(`${((Date.now() - start) / 1000).toFixed(1)} ${what}`);
    if (lines.length > MOST_LINES) lines.shift();
  };
  page.on('console', (message) => note(message.text()));
  page.on('pageerror', ({ message }) => note(message));
  page.on('request', (request) => note(`→ ${request.url()}`));
  page.on('framenavigated', (frame) => note(`at ${frame.url()}`));

  const tell = async (): Promise<void> => {
    const test = getCurrentTest();
    if (test?.result?.state !== 'fail') return;
    mkdirSync(FOLDER, { recursive: true });
    const file = `${FOLDER}/${test.name.replaceAll(/\W+/g, '-').slice(0, 80)}`;
    writeFileSync(`${file}.txt`, lines.join('\n'));
    await page.screenshot({ path: `${file}.png` }).catch(() => undefined);
  };
  return { tell };
};
