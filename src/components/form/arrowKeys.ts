/** On phones people select the items of a group by touch. */
export const arrowKeys = (_role: string): object => ({});
