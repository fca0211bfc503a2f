/** How many people: 12345 is "1.2w". */
export const crowdText = (count = 0): string => (count > 10000 ? `${Math.floor(count / 1000) / 10}w` : String(count));
