import { TeamProductEditScreen } from './TeamProductEditScreen';

export default class GiftEditScreen extends TeamProductEditScreen {
  protected readonly title = '选择小礼品';
}
