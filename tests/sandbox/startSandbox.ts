import { beforeEach, vi } from 'vitest';
import type { Sandbox, SandboxOptions } from '../../sandbox/Sandbox';
import { ApiClient } from '@/framework/api/ApiClient';
import { sandboxUrl as sandboxAddress } from '@/framework/config/buildConfig';
import { setBuildFlags } from '@/framework/config/buildFlags';
import { Persistor } from '@/framework/persistence/Persistor';
import { rehydration } from '@/framework/persistence/rehydration';
import { Request } from '@/framework/session/Request';
import { createDefaultState } from '@/framework/start/defaultState';
import { persistWhiteList } from '@/framework/start/persistWhiteList';
import { startApiClient } from '@/framework/start/startApiClient';
import { Store } from '@/framework/store/Store';
import { chatSdk } from '@/platform/chat';
import { onlyOne } from '@/platform/chat/sandboxChat';
import { clearOnceCache } from '@/utils/common/once';
import { chatLogout } from '@/utils/im/chatConnection';
import { createInProcessChat } from './inProcessChat';
import { TestSandbox } from './TestSandbox';

const toBytes = (body: BodyInit | null | undefined): Promise<ArrayBuffer> => new Response(body).arrayBuffer();

const endOf = (signal?: AbortSignal | null): Promise<never> =>
  new Promise((_resolve, reject) => signal?.addEventListener('abort', () => reject(signal.reason as Error)));

/** Answers the app's requests in this very process; a broken connection fails as it does in a browser. */
const fetchFrom =
  (sandbox: Sandbox) =>
  async (address: string, { method = 'GET', headers, body, signal }: RequestInit = {}): Promise<Response> => {
    const handled = sandbox.handle({
      method,
      url: new URL(address.replace(sandboxAddress, 'http://sandbox')),
      headers: Object.fromEntries([...new Headers(headers)].map(([name, value]) => [name.toLowerCase(), value])),
      body: new Uint8Array(await toBytes(body)),
    });
    const answer = await Promise.race([handled, endOf(signal)]);
    if (answer.isCutOff) throw new TypeError('Failed to fetch');
    return new Response(answer.body as BodyInit, { status: answer.status, headers: answer.headers });
  };

/** The Store as at a start of the app, with what the phone has kept. */
export const startStore = (): Promise<void> => {
  const { store } = new Store({ state: createDefaultState(), enhancers: [rehydration] });
  return new Promise((resolve) => Persistor.init(store, persistWhiteList, [() => resolve()]));
};

/** A new phone before a new world. */
export const startAnew = async (sandbox: TestSandbox, options?: SandboxOptions): Promise<void> => {
  localStorage.clear();
  clearOnceCache();
  sandbox.reset(options);
  // A press that an earlier test has left unanswered would ask for a login.
  Request.runningPresses.clear();
  // Whoever was signed in to the chat before is gone at once.
  void chatLogout();
  await startStore();
  await startApiClient();
  // The gateway has been checked: what a test breaks are its own calls.
  await ApiClient.status();
};

/**
 * The real Store and the real ApiClient before a platform of their own, fresh for each test of the file. Give the
 * sandbox a scenario by its options, or move it by `sandbox.world`.
 */
export const startSandbox = (options: SandboxOptions = {}): TestSandbox => {
  const sandbox = new TestSandbox(options);
  beforeEach(async () => {
    vi.spyOn(console, 'log').mockReturnValue();
    vi.stubGlobal('fetch', fetchFrom(sandbox));
    const chat = onlyOne(() => createInProcessChat(sandbox));
    vi.spyOn(chatSdk, 'create').mockImplementation(async () => chat());
    setBuildFlags('production');
    await startAnew(sandbox, options);
  });
  return sandbox;
};
