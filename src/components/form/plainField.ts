/** Part of a text field's style: neither the phone's inner space nor the browser's ring around the focused field. */
export const plainField = { padding: 0, outlineWidth: 0, outlineStyle: 'solid' } as const;
