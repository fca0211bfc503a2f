import { withWhiteBackground, type AreaRoutes } from '../../framework/navigation/AreaRoutes';
import type { ChatStall } from '../../framework/api/records/chat';
import type { GoodsDetail } from '../../framework/api/records/goods';
import type { ReportedBillItem } from '../../framework/api/records/notice';
import type { ChatConversation } from '../../platform/chat/types';

declare module '../../framework/navigation/ScreenParams' {
  interface ScreenParams {
    ROUTES_NOTIFICATION: undefined;
    ROUTES_NOTIFICATION_MESSAGE_PAGE: { type: string };
    ROUTES_NOTIFICATION_SYSTEM_MSG: { app_content?: string; title?: string };
    ROUTES_NOTIFICATION_SYSTEM_MSG_H5: { resource_url?: string; title?: string };
    ROUTES_NOTIFICATION_REPORTED_BILLS: { items?: ReportedBillItem[]; reportedTime?: string; title?: string };
    ROUTES_IM_CHAT: {
      conversation?: Pick<ChatConversation, 'conversationID' | 'userProfile'>;
      /** The other's chat account. */
      toIMUserId?: string;
      shopInfo?: ChatStall;
      /** What the buyer asks about. */
      goodsInfo?: Partial<GoodsDetail>;
    };
  }
}

export const messageRoutes = {
  ROUTES_NOTIFICATION: withWhiteBackground(() => import('./NotificationScreen')),
  ROUTES_NOTIFICATION_MESSAGE_PAGE: () => import('./notices/NotificationMessageScreen'),
  ROUTES_NOTIFICATION_SYSTEM_MSG: withWhiteBackground(() => import('./system/NotificationSystemMsgScreen')),
  ROUTES_NOTIFICATION_SYSTEM_MSG_H5: withWhiteBackground(() => import('./system/NotificationSystemMsgH5Screen')),
  ROUTES_NOTIFICATION_REPORTED_BILLS: withWhiteBackground(() => import('./bills/NotificationReportedBillsScreen')),
  ROUTES_IM_CHAT: () => import('./chat/ImChatScreen'),
} satisfies AreaRoutes;
