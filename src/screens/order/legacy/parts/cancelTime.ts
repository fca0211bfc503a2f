const units = [
  { name: '天', seconds: 86_400 },
  { name: '小时', seconds: 3600 },
  { name: '分', seconds: 60 },
  { name: '秒', seconds: 1 },
];

/** The time until an application is cancelled automatically: "1天3小时24分8秒". */
export const countdownText = (seconds: number): string => {
  let left = seconds;
  return units
    .map((unit) => {
      const count = Math.floor(left / unit.seconds);
      left -= count * unit.seconds;
      return count > 0 ? `${count}${unit.name}` : '';
    })
    .join('');
};

/** A time in China, "2024-03-01 18:30:00", as Unix seconds. */
export const parseCancelTime = (text: string | undefined): number => {
  const time = Date.parse(`${(text ?? '').trim().replace(' ', 'T')}+08:00`);
  return Number.isNaN(time) ? 0 : Math.floor(time / 1000);
};
