import type { Announce, UseAnnouncement } from './types';

export const announce = (() => undefined) satisfies Announce;

export const useAnnouncement = (() => undefined) satisfies UseAnnouncement;
