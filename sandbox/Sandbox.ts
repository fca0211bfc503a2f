import { control } from './control';
import { beginScenario } from './scenarios';
import { spoil } from './wire/fault';
import { gateway } from './wire/gateway';
import { jsonResponse, type WireRequest, type WireResponse } from './wire/message';
import { plainHost } from './wire/plainHosts';
import { files } from './wire/files';
import { outside } from './wire/outside';
import { withSandboxUrls } from './wire/ownAddresses';
import { upload } from './wire/upload';
import { videos } from './wire/videos';
import { faultsFor } from './world/faults';
import { catchUp } from './world/schedule';
import { createWorld, type World } from './world/World';

export interface SandboxOptions {
  seed?: number;
  scenario?: string;
}

const begin = ({ seed, scenario = 'guest' }: SandboxOptions): World => {
  const world = createWorld(seed);
  beginScenario(world, scenario);
  return world;
};

/**
 * The platform's servers in one object. It answers requests in memory, so it works both behind a port (`server.ts`) and
 * inside a test.
 */
export class Sandbox {
  world: World;
  /** The actions called since the start, in order: for tests that count calls. */
  calls: string[] = [];

  constructor(private options: SandboxOptions = {}) {
    this.world = begin(options);
  }

  reset(options: SandboxOptions = this.options): void {
    this.world = begin(options);
    this.options = options;
    this.calls = [];
  }

  async handle(request: WireRequest): Promise<WireResponse> {
    return withSandboxUrls(await this.respond(request), request);
  }

  private async respond(request: WireRequest): Promise<WireResponse> {
    catchUp(this.world);
    const [, first = ''] = request.url.pathname.split('/');
    if (first === 'control') return jsonResponse(control(this, request));
    if (['pictures', 'pages'].includes(first)) return files(this.world, request);
    if (first === 'videos') return videos(this.world, request);
    if (first === 'outside') return outside(this.world, request);

    const action = request.url.searchParams.get('goms_action') ?? request.url.pathname;
    this.calls.push(action);
    const fault = faultsFor(this.world, action);
    const server = first === 'v5' ? gateway : request.url.pathname === '/api/file/upload' ? upload : plainHost;
    return spoil(fault, () => server(this.world, request));
  }
}
