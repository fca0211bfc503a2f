import * as Theme from '@/components/theme/Theme';

/** Matches the background of the header's back button. */
export const dark = Theme.createStyle({
  page: { backgroundColor: '#000' },
  band: { paddingRight: 12, backgroundColor: '#222222' },
  entryBand: { backgroundColor: '#222222' },
  field: { paddingLeft: 14 },
  light: { color: Theme.color_background },
});
