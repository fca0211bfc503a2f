export { isHotTopic } from './isHotTopic';
export { pageCtrl } from './pageCtrl';
