import * as Theme from '../../../components/theme/Theme';

export const dark = Theme.createStyle({
  page: { backgroundColor: '#000' },
  band: { backgroundColor: '#000' },
  entryBand: { paddingLeft: 12, backgroundColor: '#000' },
  light: { color: Theme.color_background },
});
