/** Colours the window behind the screens; null takes the colour away. */
export type PaintWindow = (color: string | null) => void;
