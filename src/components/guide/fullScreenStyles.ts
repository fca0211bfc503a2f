import * as Theme from '../theme/Theme';

/** Positions shared by the full-screen pages at the start: the guide and the launch advert. */
export const fullScreenStyles = Theme.createStyle({
  layer: { ...Theme.absoluteFillObject, backgroundColor: Theme.color_background },
  picture: { width: Theme.SCREEN_WIDTH, height: Theme.SCREEN_HEIGHT },
  small: {
    position: 'absolute',
    top: 0.8 * Theme.TOP_OFFSET + 0.01 * Theme.SCREEN_HEIGHT,
    right: Math.floor(Theme.SCREEN_WIDTH / 20),
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderRadius: 15,
    backgroundColor: 'rgba(0,0,0,.3)',
  },
  smallText: { fontSize: 16, color: Theme.color_background },
  bottom: {
    position: 'absolute',
    bottom: 0.1 * Theme.SCREEN_HEIGHT,
    width: '100%',
    alignItems: 'center',
  },
  wide: { paddingHorizontal: 50, paddingVertical: 10, borderRadius: 20, backgroundColor: Theme.color_theme },
  wideText: { fontSize: 18, color: Theme.color_background, textAlign: 'center' },
});
