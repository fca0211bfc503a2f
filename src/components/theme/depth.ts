import { Platform, type ViewStyle } from 'react-native';

const lifted = (y: number, blur: number, opacity: number, elevation: number): ViewStyle =>
  Platform.select<ViewStyle>({
    ios: {
      shadowColor: '#16181D',
      shadowOffset: { width: 0, height: y },
      shadowRadius: blur / 2,
      shadowOpacity: opacity,
    },
    android: { elevation },
    default: { boxShadow: `0 ${y}px ${blur}px rgba(22, 24, 29, ${opacity})` },
  });

/** Shadows of views above the page. Cards, rows and bars have none. */
export const depth = {
  /** Floating round buttons. */
  floating: lifted(4, 12, 0.12, 3),
  /** Menus, dialogs, coach marks. */
  overlay: lifted(12, 32, 0.18, 8),
};
