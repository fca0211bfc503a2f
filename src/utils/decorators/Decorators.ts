export { advancedLoad } from './advancedLoad';
export { DisplayMode } from './DisplayMode';
