/** Some records send a stall's level plus one, where 0 means "no level". */
export const shownLevel = (level: number | undefined): number | undefined => (level ? Number(level) - 1 : level);
