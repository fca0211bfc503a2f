/** Resets a text field's style: neither the phone's padding nor the browser's outline around the focused field. */
export const plainField = { padding: 0, outlineWidth: 0, outlineStyle: 'solid' } as const;
