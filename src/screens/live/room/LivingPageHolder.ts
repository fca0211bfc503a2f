import type { LiveRoomConfig } from '@/components/overlay/TopView';
import type { RoomChat } from './RoomChat';

/** The open live room, as its sheets and goods pages use it. */
export interface LivingPage {
  readonly chat: RoomChat;
  readonly props: LiveRoomConfig;
  /** Shrinks the room to the small window. */
  setWindowModel: () => void;
  stopLiveVideo: () => void;
}

/** Gives access to the one live room that is open. */
export class LivingPageHolder {
  static LivingPageInstance: LivingPage | null = null;

  static getInstance = (): LivingPage | null => LivingPageHolder.LivingPageInstance;

  static stopLiveVideo = (): void => LivingPageHolder.LivingPageInstance?.stopLiveVideo();
}
