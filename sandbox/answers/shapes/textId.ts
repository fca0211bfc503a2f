/** An id that the platform writes as a text, although the app has it as a number: `readIds` makes one of it. */
export const textId = (id: number): number => String(id) as unknown as number;
