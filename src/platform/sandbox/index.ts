import { NativeModules } from 'react-native';
import type { SandboxAddress } from './types';

/** The phone reaches the developer's machine under the address that it loaded the app's code from. */
const developerMachine = (): string => {
  const { SourceCode } = NativeModules as { SourceCode?: { scriptURL?: string } };
  return /^https?:\/\/([^:/]+)/.exec(SourceCode?.scriptURL ?? '')?.[1] ?? 'localhost';
};

export const sandboxAddress = ((port) => `http://${developerMachine()}:${port || '8788'}`) satisfies SandboxAddress;
