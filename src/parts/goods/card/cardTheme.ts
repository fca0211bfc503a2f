/** Goods cards in live rooms and other dark places. */
export type CardTheme = 'default' | 'dark';

export const DARK_BG = '#222';
export const DARK_THUMB_BG = '#353535';
export const DARK_TITLE = '#EAEAEA';
export const DARK_PRICE = '#FFF';
