/** Plain values that the platform writes as one text, although the app has a list: `repairLists` makes one of it. */
export const asJoined = (values: readonly (string | number)[]): string[] => values.join(',') as unknown as string[];
