import * as Theme from '@/components/theme/Theme';

/** Between the two columns, and above each card. */
export const ITEM_CARD_SPACING = 5;

const CAPTION_HEIGHT = 78;
const ROUND_BUTTON = 48;

export const cardWidth = (Theme.SCREEN_WIDTH - ITEM_CARD_SPACING) / 2;

/** A square picture above its caption. */
export const cardHeight = cardWidth + CAPTION_HEIGHT;

/** Top of the middle button over an open card. */
export const buttonTop = cardWidth / 2 + 15;

/** The goods card of the two-column lists. */
export default Theme.createStyle({
  card: {
    width: cardWidth,
    height: cardHeight,
    marginTop: ITEM_CARD_SPACING,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: Theme.color_background,
  },
  picture: { width: cardWidth, height: cardWidth },
  caption: { height: CAPTION_HEIGHT, padding: 8 },

  titleBox: { height: 36, overflow: 'hidden' },
  title: { fontSize: 13, lineHeight: 18, color: Theme.color_base_ },
  titleIcon: { position: 'absolute', top: 0, left: 0, width: 49, height: 18 },
  titleIconSecond: { left: 50 },
  titleIconThird: { left: 100 },

  // Flags at the left edge of the picture, in three places.
  badge: { position: 'absolute', left: 0, top: 4, width: 44, height: 24 },
  badgeSecond: { top: 38 },
  badgeThird: { top: 72 },

  playStrip: {
    position: 'absolute',
    top: Math.min(140, cardWidth - 24),
    width: cardWidth,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  playButton: { width: 20, height: 20, borderRadius: 10 },

  price: { fontSize: 16, fontWeight: '700', color: Theme.color_theme },
  priceLogin: { fontSize: 14, fontWeight: '600', color: Theme.color_theme },
  priceRetail: { fontSize: 10, textDecorationLine: 'line-through', color: Theme.color_default_font },
  discountTag: {
    paddingHorizontal: 2,
    borderWidth: Theme.border_width_sm,
    borderRadius: 2,
    borderColor: Theme.color_hightlight,
    fontSize: 9,
    lineHeight: 13,
    color: Theme.color_hightlight,
  },

  // The buttons over an open card.
  actions: { ...Theme.absoluteFillObject, backgroundColor: Theme.alpha('#000000', 0.5) },
  actionButton: {
    position: 'absolute',
    left: cardWidth / 2 - ROUND_BUTTON / 2,
    top: buttonTop,
    width: ROUND_BUTTON,
    height: ROUND_BUTTON,
    borderRadius: ROUND_BUTTON / 2,
  },
});
