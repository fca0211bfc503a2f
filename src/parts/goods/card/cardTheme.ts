/** `dark`: for goods cards in live rooms and on other dark backgrounds. */
export type CardTheme = 'default' | 'dark';

export const DARK_BG = '#222';
export const DARK_THUMB_BG = '#353535';
export const DARK_TITLE = '#EAEAEA';
export const DARK_PRICE = '#FFF';
