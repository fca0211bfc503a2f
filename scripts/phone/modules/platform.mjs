import { FILES, toSandbox } from '../../lib/exampleHosts.mjs';

/** The platform's servers, as the phone's network finds them: a service at each host. */
export const createPlatform =
  (sandbox) =>
  async (address, { method = 'GET', headers = {}, body = new Uint8Array() } = {}) => {
    const url = toSandbox(address);
    if (!url) throw new Error(`No service of the platform is at ${address}`);
    return sandbox.handle({ method, url, address: FILES, headers, body });
  };
