import * as Theme from '@/components/theme/Theme';

/** Of a piece in an order, a refund or a return. */
export const pieceStyles = Theme.createStyle({
  column: { flex: 1, marginLeft: 10, justifyContent: 'space-between' },
  words: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end' },
  names: { flex: 1, flexBasis: 90, maxWidth: '100%' },
  sku: { ...Theme.commonStyles.font_brief, marginTop: 4 },
  numbers: { alignItems: 'flex-end', marginLeft: 12 },
  foot: { flexDirection: 'row', justifyContent: 'flex-end' },
  tip: {
    marginTop: 8,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 18,
    color: Theme.color_tips,
    backgroundColor: Theme.color_tip_bg,
  },
});
