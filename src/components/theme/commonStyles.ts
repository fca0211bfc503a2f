/*
 * Builds the shared style sheets from the palette in `colors`. Two small functions, `text` and
 * `strong`, turn a size, a line height and a colour into a text style, and the sheets are put
 * together from their results when the module loads. Components spread an entry or list it before
 * their own styles, so whatever they set afterwards wins. The palette is imported directly because
 * `Theme` re-exports this module, and importing `Theme` here would make a cycle.
 */
import type { TextStyle } from 'react-native';
import * as color from './colors';
import { createStyle } from './createStyle';
import { text_weight_medium } from './sizes';

/**
 * The weight is set even though it is the regular one, so this style also resets a bolder one that
 * stands before it in a style array. A component that wants bold has to set its weight after it,
 * as the title of `TopicBlock` does with '700'.
 */
const text = (fontSize: number, lineHeight: number, colour: string): TextStyle => ({
  fontSize,
  lineHeight,
  color: colour,
  fontWeight: '400',
});

/**
 * The weight has to follow the spread, which brings '400' with it. `strong(16, 22, c)` therefore
 * differs from `text(16, 22, c)` in nothing but its '600'.
 */
const strong = (fontSize: number, lineHeight: number, colour: string): TextStyle => ({
  ...text(fontSize, lineHeight, colour),
  fontWeight: text_weight_medium,
});

/** Text and layout styles that many screens share. */
export const commonStyles = createStyle({
  font_base: text(14, 20, color.color_base_),
  font_brief: text(12, 18, color.color_secondary),
  font_brief_invert: text(12, 14, color.color_background),
  font_brief_xs: text(10, 14, color.color_secondary),
  font_brief_xs_dark_theme: text(10, 14, color.color_theme_whiter),
  font_button_text: strong(16, 22, color.color_base_),
  font_button_text_lg: strong(18, 24, color.color_background),
  font_button_text_lg_darker: strong(18, 24, color.color_theme_darker),
  font_default_highlight: strong(16, 22, color.color_hightlight),
  font_hightlight: strong(14, 20, color.color_hightlight),
  /** White, for bars over pictures. */
  font_header_title: strong(17, 24, color.color_background),
  font_title_lg: strong(17, 24, color.color_theme_darker),
  font_system_btn: text(16, 22, color.color_system_btn),
  font_tip_md: text(14, 20, color.color_tips),
  font_tip_sm: text(12, 16, color.color_secondary),
  font_tip_sm_darker: text(12, 16, color.color_base),
  placeholder_button: strong(14, 20, color.color_background),
  desc_text: text(12, 16, color.color_base_),
  desc_text_white: text(12, 16, color.color_background),
  desc_title: text(14, 20, color.color_theme_darker),
  desc_title_bold: strong(14, 20, color.color_theme_darker),
  desc_title_gray: text(14, 20, color.color_secondary),
  info_text: text(13, 18, color.color_base),
  list_title: text(14, 20, color.color_base_),
  list_title_darker: strong(14, 20, color.color_theme_darker),
  list_placeholder: text(14, 20, color.color_default_font),
  top_view_title: text(16, 22, color.color_theme_darker),
  top_view_title_bold: strong(16, 22, color.color_theme_darker),
  top_view_base: text(14, 20, color.color_default_font),
  text_highlight: text(14, 20, color.color_hightlight),
  text_highlight_small: text(12, 16, color.color_hightlight),
  white_text: text(14, 20, color.color_background),
  headBtnColor: text(14, 20, color.color_base_),
  commonEditInfoText: text(13, 20, color.color_secondary),
  textInput: {
    flexGrow: 1,
    height: 40,
    padding: 0,
    paddingLeft: 4,
    fontSize: 14,
    color: color.color_theme_darker,
  },
  itemListContainer: {
    width: '100%',
    paddingTop: 5,
    paddingBottom: 16,
    backgroundColor: color.color_background_gray,
  },
  itemListColumn: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 5 },
});

export const borderStyle = createStyle({
  border_bottom_shallow: { borderBottomWidth: 0.5, borderBottomColor: color.color_line },
  /** While the field is focused, its line has the colour `color_base_`. */
  border_bottom_input: { borderBottomWidth: 1, borderBottomColor: color.color_gray },
  border_shallow_top: { borderTopWidth: 0.5, borderTopColor: color.color_line },
  border_shallow_right: { borderRightWidth: 0.5, borderRightColor: color.color_line },
  list_item_bottom: { borderBottomWidth: 0.5, borderBottomColor: color.color_line, marginLeft: 16 },
});

/**
 * The radius is half of the height, which makes the ends round, so the two change together. With
 * its margins the bar takes up 34 + 2 × 5 = 44.
 */
export const Searchbar = createStyle({
  homeSearchBar: {
    height: 34,
    borderRadius: 17,
    backgroundColor: color.color_background_gray,
    marginHorizontal: 12,
    marginVertical: 5,
  },
});

/**
 * Like `font_button_text`, but white and centred, for a label on a dark or coloured ground.
 */
export const buttonStyle = createStyle({
  confirm: { ...strong(16, 22, color.color_background), textAlign: 'center' },
});

/**
 * `absoluteFillObject` is pinned to all four edges, while `overTop` has no `bottom` and is as high
 * as its content. Its transparent border of 1 makes up for the top of -1, so the content still
 * starts at 0.
 */
export const { absoluteFillObject, overTop } = createStyle({
  absoluteFillObject: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  /**
   * For a bar that floats over the top of a list; makes it 1 higher. Screen readers begin with the view whose top edge
   * is highest, and would otherwise reach the bar only after the whole list.
   */
  overTop: { position: 'absolute', top: -1, left: 0, right: 0, borderTopWidth: 1, borderTopColor: 'transparent' },
});
