/** What the search bar needs of the services above the kit; start-up hands it in. */
export const searchBandServices = {
  searchImage: (_onDone: () => void): void => undefined,
};
