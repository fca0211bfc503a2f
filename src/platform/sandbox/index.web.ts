import type { SandboxAddress } from './types';

export const sandboxAddress = ((port) =>
  port ? `${location.protocol}//${location.hostname}:${port}` : `${location.origin}/sandbox`) satisfies SandboxAddress;
