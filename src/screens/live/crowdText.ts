/** How many people: 12345 is "1.2w". */
export const crowdText = (count?: number | null): string => {
  const people = count ?? 0;
  return people > 10000 ? `${Math.floor(people / 1000) / 10}w` : String(people);
};
