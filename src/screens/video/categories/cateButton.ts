import * as Theme from '@/components/theme/Theme';

/** The small red buttons of the video categories. */
export const cateButton = Theme.createStyle({
  button: {
    minWidth: 58,
    height: 24,
    paddingHorizontal: 6,
    columnGap: 4,
    borderRadius: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.color_theme,
  },
  text: { fontSize: 12, lineHeight: 16, fontWeight: '600', color: Theme.color_background },
});
