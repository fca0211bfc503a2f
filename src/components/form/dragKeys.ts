/** On phones people drag by touch. */
export const dragKeys = (_onDrag: (dx: number, dy: number) => void): object => ({});
