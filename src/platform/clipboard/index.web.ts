import type { Clipboard } from './types';

/** A page may read the clipboard only after its user has allowed it. Checks this without prompting for it. */
const mayRead = async (): Promise<boolean> => {
  const { state } = await navigator.permissions.query({ name: 'clipboard-read' as PermissionName });
  return state === 'granted';
};

export const clipboard = {
  getLinkText: async () => ((await mayRead()) ? navigator.clipboard.readText() : ''),
  setText: (text) => navigator.clipboard.writeText(text),
} satisfies Clipboard;
