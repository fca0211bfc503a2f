/** What the picture viewer needs of the services above the kit; start-up hands it in. */
export const viewerServices = {
  /** A picture was pressed long. */
  downloadImage: (_url: string): void => undefined,
};
