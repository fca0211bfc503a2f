/** What the platform gave out comes back with the address under which the app reached it: the path behind that. */
export const toSandboxPath = (address: string): string =>
  address.replace(/^https?:\/\/[^/]+(?:\/sandbox)?(?=\/(?:pictures|videos|outside)\/)/, '');
