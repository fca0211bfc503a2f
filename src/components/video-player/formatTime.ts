const twoDigits = (value: number): string => String(Math.floor(value)).padStart(2, '0');

/** Seconds as minutes and seconds: 01:15. Minutes can have more than two digits. */
export const formatTime = (seconds: number, duration: number): string => {
  const time = Math.max(0, Math.min(seconds, duration)) || 0;
  return `${twoDigits(time / 60)}:${twoDigits(time % 60)}`;
};
