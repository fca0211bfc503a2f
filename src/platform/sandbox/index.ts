import { TurboModuleRegistry, type TurboModule } from 'react-native';
import type { SandboxAddress } from './types';

interface SourceCode extends TurboModule {
  getConstants: () => { scriptURL: string };
}

/** The phone reaches the developer's machine at the address that it loaded the app's code from. */
const developerMachine = (): string => {
  const { scriptURL } = TurboModuleRegistry.getEnforcing<SourceCode>('SourceCode').getConstants();
  return /^https?:\/\/([^:/]+)/.exec(scriptURL)?.[1] ?? 'localhost';
};

export const sandboxAddress = ((port) => `http://${developerMachine()}:${port || '8788'}`) satisfies SandboxAddress;
