import * as Theme from '@/components/theme/Theme';

export const walletStyles = Theme.createStyle({
  page: { flex: 1 },
  /** White and inset, on the grey page. */
  card: {
    marginTop: 8,
    marginHorizontal: 8,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: Theme.color_background,
  },
  caption: { ...Theme.commonStyles.info_text, marginTop: 12, marginHorizontal: 20 },
});
