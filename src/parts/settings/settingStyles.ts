import * as Theme from '@/components/theme/Theme';

/** The shared styles of settings lists. */
export const settingStyles = Theme.createStyle({
  screen: { backgroundColor: Theme.color_background_gray },
  rightText: {
    maxWidth: 150,
    fontSize: 16,
    textAlign: 'right',
    color: Theme.color_secondary,
  },
  listHeight: { minHeight: 56 },
  topBorder: { borderTopWidth: 1, borderTopColor: Theme.color_line },
  topOffset: { marginTop: 8 },
  bottomOffset: { marginBottom: 8 },
  bubble: {
    height: 16,
    marginLeft: 8,
    paddingHorizontal: 7,
    borderRadius: 16,
    justifyContent: 'center',
    backgroundColor: Theme.color_theme,
  },
  bubbleText: {
    fontSize: 14,
    lineHeight: 14,
    fontWeight: Theme.text_weight_medium,
    color: Theme.color_background,
  },
  logoutBtn: {
    width: Theme.SCREEN_WIDTH,
    height: 56 + Theme.IPHONE_X_LANDSCOPE,
    paddingBottom: Theme.IPHONE_X_LANDSCOPE,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.color_background,
  },
  confirmBtnText: { fontSize: 16, color: Theme.color_hightlight },
});
