/** Functions of the services that the viewer needs; set at start-up, because components must not import services. */
export const viewerServices = {
  /** Called after a long press on a picture. */
  downloadImage: (_url: string): void => undefined,
};
