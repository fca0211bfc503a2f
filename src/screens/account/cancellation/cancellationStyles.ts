import * as Theme from '@/components/theme/Theme';

const styles = Theme.createStyle({
  screen: { backgroundColor: Theme.color_background },
  body: { flex: 1 },
  text: { ...Theme.commonStyles.font_base, marginHorizontal: 16, marginTop: 12, lineHeight: 24 },
  strong: { fontWeight: Theme.text_weight_medium },
  /** What people should read before they go on. */
  notice: {
    margin: 16,
    marginBottom: 4,
    padding: 12,
    borderRadius: Theme.radius_md,
    backgroundColor: Theme.color_tip_bg,
  },
  noticeText: { ...Theme.commonStyles.font_tip_md, lineHeight: 22 },
  headerLine: Theme.borderStyle.border_bottom_shallow,
});

/** Shared by the cancellation screens. */
export const cancellationStyles = { ...styles, header: { style: styles.headerLine } };
