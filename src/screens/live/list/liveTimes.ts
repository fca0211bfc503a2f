import { chinaNow, chinaTime } from '@/framework/date/ChinaTime';

/** When a planned room begins. */
export const startText = (seconds: number): string => {
  const start = chinaTime(seconds);
  return `${start.format(start.isSame(chinaNow(), 'day') ? '今日 hh:mm:ss' : 'MM-dd hh:mm')} 开播`;
};

export const replayDayText = (seconds: number): string => chinaTime(seconds).format('yyyy-MM-dd 已播');
