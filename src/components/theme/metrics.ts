import { Dimensions, Platform, StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { insetsOf } from './insets';

/** In a browser the app keeps to a frame of a phone's width. */
const WIDEST_FRAME = 480;
const FIRST_NOTCH_HEIGHTS = [812, 844];

const window = Dimensions.get('window');

const insets = insetsOf({
  os: Platform.OS,
  statusBarHeight: StatusBar.currentHeight,
  safeArea: initialWindowMetrics?.insets,
});

export const isIOS = Platform.OS === 'ios';

export const SCREEN_WIDTH = Platform.OS === 'web' ? Math.min(window.width, WIDEST_FRAME) : window.width;
export const SCREEN_HEIGHT = window.height;

/**
 * Everything is shown so large that rows have to become two: the largest display sizes, a browser at 200 %. Most rows
 * wrap by themselves, and the values below know the rest.
 */
export const isEnlarged = SCREEN_WIDTH < 300;
/** For pictures, margins and wide columns: half of it there, so that words keep their room. */
export const snug = (size: number): number => (isEnlarged ? size / 2 : size);
/** For large letters and controls: four fifths of it there. */
export const fitted = (size: number): number => (isEnlarged ? size * 0.8 : size);
/** For the names in a bar, which doesn't grow with its lines. */
export const barName = (fontSize: number, lineHeight: number) =>
  isEnlarged ? { fontSize: 12, lineHeight: 15 } : { fontSize, lineHeight };
/** `numberOfLines` of names and titles. */
export const nameLines = isEnlarged ? 2 : 1;
/** `flexWrap` of a row that usually cuts its longest text. There, what has no room beside it stands below. */
export const rowWrap = isEnlarged ? 'wrap' : 'nowrap';
/** Dialogs keep this much of the page beside them free, however wide they want to be. */
export const WIDEST_DIALOG = SCREEN_WIDTH - 20;

export const TOP_OFFSET = insets.top;
export const BOTTOM_OFFSET = insets.bottom;
export const IPHONE_X_LANDSCOPE = insets.bottom;
export const IPHONE_X_LANDSCOPE_BOTTOM = insets.bottom;

/** Either one being true tells a phone with a notch. */
export const ifIphoneX = (): boolean => insets.hasNotch && FIRST_NOTCH_HEIGHTS.includes(SCREEN_HEIGHT);
export const ifIphoneXR = (): boolean => insets.hasNotch && !FIRST_NOTCH_HEIGHTS.includes(SCREEN_HEIGHT);
