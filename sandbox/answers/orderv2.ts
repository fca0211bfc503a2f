import { siteNotice } from '../world/siteNotices';
import type { Answers } from './answer';

export const orderv2: Answers<'orderv2'> = {
  getSiteConfig: (world, { siteID }) => siteNotice(world, Number(siteID)),
};
