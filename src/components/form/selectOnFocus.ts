/** For a field that is entered to be filled anew: its first key replaces what stands there. */
export const selectOnFocus: object = { selectTextOnFocus: true };
