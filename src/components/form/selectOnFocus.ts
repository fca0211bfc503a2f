/** For fields whose value is usually replaced: selects the text on focus, so the first key overwrites it. */
export const selectOnFocus: object = { selectTextOnFocus: true };
