import type { VideoGoods } from '@/framework/api/records/video';

/** The article number, where there is one, before the title. */
export const videoName = ({ item_no, item_title }: VideoGoods): string =>
  [item_no, item_title].filter(Boolean).join(' - ');
