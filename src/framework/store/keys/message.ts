import type { MsgCaption } from '@/framework/api/records/notice';
import { stateKey } from '../stateKey';

export const messageKeys = {
  MSG_CAPTION: stateKey<MsgCaption[]>('notification.caption'),
  MSG_LIST_DATA: stateKey<unknown>('notification.message_list_data'),
};
