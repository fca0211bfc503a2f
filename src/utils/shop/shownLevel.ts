/** Some records carry a stall's level one too high, so that 0 can say that there is none. */
export const shownLevel = (level: number | undefined): number | undefined => (level ? Number(level) - 1 : level);
