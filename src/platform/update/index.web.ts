import type { UpdateModule } from './types';

const open = (url: string): Promise<void> => {
  window.open(url, '_blank', 'noopener');
  return Promise.resolve();
};

const unavailable = (): Promise<never> => Promise.reject(new Error('Packages are for phones'));

/** A page is always up to date: only the address of an update can be opened. */
export const updateModule = {
  openUpdateURL: open,
  toAppStore: () => Promise.resolve(),
  download: unavailable,
  md5Of: unavailable,
  installApk: unavailable,
} satisfies UpdateModule;
