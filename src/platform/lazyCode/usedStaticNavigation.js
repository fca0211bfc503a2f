/** The app's screens aren't static ones: the navigation library runs only this of their module. */
export const createScreenFactory = () => (config) => config;
