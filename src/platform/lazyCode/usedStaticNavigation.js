/** The navigation library needs only this function of its module for static screens, which the app doesn't use. */
export const createScreenFactory = () => (config) => config;
