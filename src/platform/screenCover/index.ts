import type * as types from './types';

/** Phones remove a covered screen. */
export const ScreenCover: types.ScreenCover = ({ children }) => children;
