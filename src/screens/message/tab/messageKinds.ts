import type { ImageSourcePropType } from 'react-native';
import icon_customservice from '@/components/vosk-img/icon_customservice.png';
import icon_guidenotice from '@/components/vosk-img/icon_guidenotice.png';
import icon_majorcustomerservice from '@/components/vosk-img/icon_majorcustomerservice.png';
import icon_ordernotice from '@/components/vosk-img/icon_ordernotice.png';
import icon_platformnotice from '@/components/vosk-img/icon_platformnotice.png';
import icon_stockupnotice from '@/components/vosk-img/icon_stockupnotice.png';
import { NoticeMsgType } from '@/framework/config/enums/messages';

/** The icons of known kinds; others come with a picture of their own. */
export const MENU_IMG_MAP: Readonly<Record<string, ImageSourcePropType>> = {
  [NoticeMsgType.customer_service]: icon_customservice,
  [NoticeMsgType.major_customer_service]: icon_majorcustomerservice,
  [NoticeMsgType.gudie]: icon_guidenotice,
  [NoticeMsgType.order]: icon_ordernotice,
  [NoticeMsgType.platform]: icon_platformnotice,
  [NoticeMsgType.stock]: icon_stockupnotice,
};

export const defaultMenuImage = icon_platformnotice;

const counted: readonly string[] = [
  NoticeMsgType.customer_service,
  NoticeMsgType.major_customer_service,
  NoticeMsgType.order,
  NoticeMsgType.platform,
  NoticeMsgType.stock,
  NoticeMsgType.seller_consult,
  NoticeMsgType.buyer_consult,
];

/** Other kinds are never unread, a guide among them. */
export const isCounted = (kind: string): boolean => counted.includes(kind);
