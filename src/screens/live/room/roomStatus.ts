import type { LiveReplay, LiveRoom, LiveStatus } from '@/framework/api/records/live';
import { liveItemStatus } from '@/framework/config/enums/messages';

/** A room with its recording, where it has one. */
export type PlayedRoom = LiveRoom & Partial<LiveReplay>;

const { onPrepare, onLine, onEnded, dropline, onLimit, onAbort, onReplay } = liveItemStatus;

const words: Partial<Record<LiveStatus, string>> = {
  [onPrepare]: '主播准备中...',
  [onEnded]: '直播已结束',
  [onLimit]: '直播已取消或结束',
  [onAbort]: '直播已取消或结束',
};

/** Also while the anchor's line is lost. */
export const isOnAir = (status?: LiveStatus): boolean => status === onLine || status === dropline;

export const streamUrl = ({ pull_url, playback_url }: PlayedRoom, status?: LiveStatus): string | undefined =>
  isOnAir(status) ? pull_url?.split(';;')[2] : playback_url;

/** Why a room can't be played; undefined where it can. */
export const unavailableReason = (room: PlayedRoom, status?: LiveStatus): string | undefined => {
  if (!isOnAir(status) && status !== onReplay) return (status !== undefined && words[status]) || '加载失败，请重试';
  return streamUrl(room, status) ? undefined : '播放地址获取失败';
};
