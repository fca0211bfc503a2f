import type { Stall } from './stalls';

/** Stalls that the platform has barred from the distribution circle. */
const barred = [52011];

/** How many posts a stall may publish in a day, and whether it may post at all. */
export const postQuota = ({ sid, vipLevel }: Stall): { daily: number; isOpen: boolean } => ({
  daily: 3 + vipLevel * 2,
  isOpen: !barred.includes(sid),
});
