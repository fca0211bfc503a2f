/** The path of an address that the platform has issued, without the host under which the app reached it. */
export const toSandboxPath = (address: string): string =>
  address.replace(/^https?:\/\/[^/]+(?:\/sandbox)?(?=\/(?:pictures|videos|outside)\/)/, '');
