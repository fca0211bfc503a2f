export const color_background = '#FFFFFF';
export const color_background_gray = '#F4F5F7';

export const color_theme_darker = '#16181D';
export const color_base_ = '#24272E';
export const color_base = '#4F545E';
export const color_assist = '#5A5F69';
export const color_secondary = '#636872';
/** For text. Lines, borders and switch tracks use it at 45 %. */
export const color_default_font = '#6B707A';
export const color_grey = '#6B707A';
export const color_gray = '#E3E5E9';
export const color_line = '#ECEDF0';

// Four names for the app's only red.
export const color_theme = '#D9152B';
export const color_hightlight = '#D9152B';
export const color_options_text = '#D9152B';
export const color_text_main = '#D9152B';

export const color_system_btn = '#1B63D1';
export const color_theme_base = '#4A4F59';
export const color_theme_orange = '#B84A00';
export const color_theme_whiter = '#FFE9EB';
export const color_tip_bg = '#FFF5E6';
export const color_tips = '#8A4B00';
export const color_gold = '#8A6116';
export const color_warning = '#B54708';
export const color_yellow = '#836200';
export const mask_color = '#16181D80';

/** Colours with a single purpose each, which complement the ones above. */
export const companions = {
  selected_fill: '#FEEEEF',
  chip_fill: '#F1F2F3',
  in_stock: '#0B7A53',
  pre_sale: '#6B4FBB',
  wine: '#931525',
  disabled: '#CCCCCC',
  picture_ground: '#EFF0F3',
  skeleton_bar: '#ECEEF1',
} as const;
