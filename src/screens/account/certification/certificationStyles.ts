import * as Theme from '@/components/theme/Theme';

export const certificationStyles = Theme.createStyle({
  screen: { backgroundColor: Theme.color_background },
  page: { padding: 16, paddingTop: 8 },
  title: { fontSize: 15, lineHeight: 22, fontWeight: Theme.text_weight_medium, color: Theme.color_theme_darker },
  red: { color: Theme.color_hightlight },
  note: { marginTop: 6, fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
});
