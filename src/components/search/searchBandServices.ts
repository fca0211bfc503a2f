/**
 * Functions of the services that the search bar needs; set at start-up, because components must not import services.
 */
export const searchBandServices = {
  searchImage: (_onDone: () => void): void => undefined,
};
