/** Seconds from `now` until `end`, both in Unix seconds; below 0 once it has passed. */
export const getTimeSpan = (end: number | string, now: number | string): number => Number(end) - Number(now);

const units = [
  { name: '天', seconds: 86_400 },
  { name: '小时', seconds: 3600 },
  { name: '分钟', seconds: 60 },
  { name: '秒', seconds: 1 },
];

/** A span in its two largest units: "9天12小时", "29分钟5秒". */
export const getTimeSpanStr = (seconds: number): string => {
  const span = Math.max(Math.floor(seconds) || 0, 0);
  const first = units.findIndex((unit) => span >= unit.seconds);
  if (first < 0) return '0秒';
  let left = span;
  return units
    .slice(first, first + 2)
    .map((unit, index) => {
      const count = Math.floor(left / unit.seconds);
      left %= unit.seconds;
      return count > 0 || index === 0 ? `${count}${unit.name}` : '';
    })
    .join('');
};
