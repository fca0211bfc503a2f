/*
 * Plain constants for font sizes, spacing, radii, borders and image modes, which don't depend on
 * the screen.
 */
import type { TextStyle } from 'react-native';

export const font_size_base = 14;
export const font_size_caption = 12;
export const font_size_caption_sm = 11;
export const font_size_icontext = 10;
export const font_size_display_sm = 18;
/**
 * `satisfies` checks that this is a valid font weight and keeps the exact type '600'.
 */
export const text_weight_medium = '600' satisfies TextStyle['fontWeight'];

export const h_spacing_sm = 6;
export const h_spacing_md = 12;
export const radius_md = 8;
export const border_width_sm = 0.5;
export const border_width_md = 1;

export const IMAGE_CONTAIN = 'contain';
export const IMAGE_COVER = 'cover';
export const IMAGE_STRETCH = 'stretch';
