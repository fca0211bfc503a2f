import type { LiveStatus } from '../../../framework/api/records/live';
import { liveItemStatus } from '../../../framework/config/enums/messages';

const { onPrepare, onEnded, onLimit, onAbort } = liveItemStatus;

const words: Partial<Record<LiveStatus, string>> = {
  [onPrepare]: '主播准备中...',
  [onEnded]: '直播已结束',
  [onLimit]: '直播已取消或结束',
  [onAbort]: '直播已取消或结束',
};

/** Why a room shows nothing. */
export const statusWords = (status?: LiveStatus): string =>
  (status !== undefined && words[status]) || '加载失败，请重试';
