/** Colours the window behind the screens; null takes the colour away. */
export type SetWindowColor = (color: string | null) => void;
