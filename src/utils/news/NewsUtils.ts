export { pageCtrl } from './pageCtrl';
