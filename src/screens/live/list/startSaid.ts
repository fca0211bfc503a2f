import * as DateUtils from '../../../utils/date/DateUtils';

const MILLISECONDS = 1000;

/** When a planned room begins. */
export const startSaid = (seconds: number): string => {
  const start = seconds * MILLISECONDS;
  const isToday = DateUtils.format(start, 'yyyy-MM-dd') === DateUtils.format(Date.now(), 'yyyy-MM-dd');
  return `${isToday ? `今日 ${DateUtils.format(start, 'hh:mm:ss')}` : DateUtils.format(start, 'MM-dd hh:mm')} 开播`;
};

export const daySaid = (seconds: number): string => `${DateUtils.format(seconds * MILLISECONDS, 'yyyy-MM-dd')} 已播`;
