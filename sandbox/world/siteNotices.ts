/*
 * Stores at most one ordering notice for each site of a world.
 */
import type { SiteOrderNotice } from '@/framework/api/records/order';
import { area, type World } from './World';

/** Notices about ordering, by site. Sites without one work normally. */
const notices = area(() => new Map<number, SiteOrderNotice>());

export const siteNotice = (world: World, zdid: number): SiteOrderNotice | undefined => notices(world).get(zdid);

/**
 * Replaces the site's previous notice; the time comes from the world's clock, not from the caller.
 */
export const setSiteNotice = (world: World, zdid: number, notice: Omit<SiteOrderNotice, 'updatedAt'>): void => {
  notices(world).set(zdid, { ...notice, updatedAt: world.clock.now() });
};
