import type { Site } from '@/framework/api/records/site';

/** Shown before the real sites in pickers. */
export const SITE_ALL: Site = { zdid: 0, zd_desc: '全部', zd_name: '全部', zd_prefix: 'all' };
