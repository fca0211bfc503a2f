import type { AddressInfo } from 'node:net';
import type { Locator, Page, Request } from 'playwright-core';
import { Sandbox } from '../../sandbox/Sandbox';
import { serve } from '../../sandbox/server';
import { openPhone } from '../../scripts/lib/openPhone.mjs';
import { folder } from '../../scripts/lib/webBuild.mjs';
import { untilStill } from './untilStill';

export interface OpenedApp {
  page: Page;
  sandbox: Sandbox;
  address: string;
  /** What can be seen and bears this text or label. */
  see: (text: string | RegExp) => Locator;
  tap: (text: string | RegExp) => Promise<void>;
  /** Until nothing is on its way, moves or changes any more. */
  settle: () => Promise<void>;
  /** Errors that the page reported. */
  errors: string[];
  close: () => Promise<void>;
}

/** Opens the built app as a phone, with a platform of its own. `flags` are the browser's. */
export const openApp = async (scenario = 'guest', flags: string[] = []): Promise<OpenedApp> => {
  const sandbox = new Sandbox({ scenario });
  const server = await serve(sandbox, 0, folder);
  const address = `http://localhost:${(server.address() as AddressInfo).port}`;
  const context = await openPhone(flags);
  const page = context.pages()[0] ?? (await context.newPage());
  page.setDefaultTimeout(30_000);
  const running = new Set<Request>();
  page.on('request', (request) => running.add(request));
  page.on('requestfinished', (request) => running.delete(request));
  page.on('requestfailed', (request) => running.delete(request));
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.message));
  await page.goto(address);

  const see = (text: string | RegExp): Locator =>
    page
      .getByText(text, { exact: true })
      .or(page.getByLabel(text, { exact: true }))
      .locator('visible=true')
      .last();
  return {
    page,
    sandbox,
    address,
    see,
    tap: (text) => see(text).click(),
    settle: async () => {
      do await page.evaluate(untilStill);
      while (running.size > 0);
    },
    errors,
    close: async () => {
      await context.close();
      server.close();
      server.closeAllConnections();
    },
  };
};
