import type { Flag } from '@/framework/api/records/flag';

export const flag = (is: boolean): Flag => (is ? 1 : 0);
