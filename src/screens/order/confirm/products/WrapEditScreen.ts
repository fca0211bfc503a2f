import { TeamProductEditScreen } from './TeamProductEditScreen';

export default class WrapEditScreen extends TeamProductEditScreen {
  protected readonly title = '选择包装盒';
}
