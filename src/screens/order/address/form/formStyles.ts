import * as Theme from '@/components/theme/Theme';

export const formStyles = Theme.createStyle({
  page: { flex: 1 },
  block: { marginTop: 8 },
});
