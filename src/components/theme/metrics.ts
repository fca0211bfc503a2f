import { Dimensions, Platform, StatusBar } from 'react-native';
import { initialWindowMetrics, type Metrics } from 'react-native-safe-area-context';
import { recomputeAll } from './computeOnResize';
import { insetsOf } from './insets';

/** In a browser the app is at most this wide, like a phone. */
const WIDEST_FRAME = 480;
const FIRST_NOTCH_HEIGHTS = [812, 844];

export const isIOS = Platform.OS === 'ios';

export let SCREEN_WIDTH: number;
export let SCREEN_HEIGHT: number;

/**
 * Whether text is so large that one row has to become two: with the largest display sizes, or a browser at 200 %. Most
 * rows wrap automatically; the values below are for the others.
 */
export let isEnlarged: boolean;
/** For pictures, margins and wide columns: half the size with enlarged text, which needs the room. */
export const halfIfEnlarged = (size: number): number => (isEnlarged ? size / 2 : size);
/** For large text and controls: 80 % of the size with enlarged text. */
export const smallerIfEnlarged = (size: number): number => (isEnlarged ? size * 0.8 : size);
/** Font size and line height for names in a bar whose height is fixed. */
export const barNameSize = (fontSize: number, lineHeight: number) =>
  isEnlarged ? { fontSize: 12, lineHeight: 15 } : { fontSize, lineHeight };
/** `numberOfLines` of names and titles. */
export let nameLines: number;
/**
 * `flexWrap` of a row that usually truncates its longest text. With enlarged text, parts that don't fit wrap instead.
 */
export let rowWrap: 'wrap' | 'nowrap';
/** The largest width of a dialog, which leaves a part of the page visible beside it. */
export let WIDEST_DIALOG: number;

export let TOP_OFFSET: number;
export let BOTTOM_OFFSET: number;
export let IPHONE_X_LANDSCOPE: number;
export let IPHONE_X_LANDSCOPE_BOTTOM: number;

let hasNotch: boolean;
/** If either is true, the phone has a notch. */
export const ifIphoneX = (): boolean => hasNotch && FIRST_NOTCH_HEIGHTS.includes(SCREEN_HEIGHT);
export const ifIphoneXR = (): boolean => hasNotch && !FIRST_NOTCH_HEIGHTS.includes(SCREEN_HEIGHT);

const setMeasures = (width: number, height: number, safeArea?: Metrics['insets']): void => {
  const insets = insetsOf({ os: Platform.OS, statusBarHeight: StatusBar.currentHeight, safeArea });
  SCREEN_WIDTH = width;
  SCREEN_HEIGHT = height;
  isEnlarged = width < 300;
  nameLines = isEnlarged ? 2 : 1;
  rowWrap = isEnlarged ? 'wrap' : 'nowrap';
  WIDEST_DIALOG = width - 20;
  TOP_OFFSET = insets.top;
  BOTTOM_OFFSET = insets.bottom;
  IPHONE_X_LANDSCOPE = insets.bottom;
  IPHONE_X_LANDSCOPE_BOTTOM = insets.bottom;
  hasNotch = insets.hasNotch;
};

if (Platform.OS === 'web') {
  const { width, height } = Dimensions.get('window');
  setMeasures(Math.min(width, WIDEST_FRAME), height);
} else {
  const { width, height } = initialWindowMetrics?.frame ?? Dimensions.get('window');
  setMeasures(width, height, initialWindowMetrics?.insets);
}

/** Window and safe-area sizes are rounded differently, so they are compared with a tolerance. */
const isSame = (one: number, other: number): boolean => Math.abs(one - other) < 1;

let changes = 0;

/**
 * Updates the dimensions when a phone is folded, the window shares the display, or the system's bars change. Returns
 * how often they have changed. The keyboard lies over the window and doesn't change it.
 */
export const updateMeasures = ({ frame, insets }: Metrics): number => {
  if (Platform.OS === 'web') return changes;
  const before = [SCREEN_WIDTH, SCREEN_HEIGHT, TOP_OFFSET, BOTTOM_OFFSET];
  setMeasures(frame.width, frame.height, insets);
  const after = [SCREEN_WIDTH, SCREEN_HEIGHT, TOP_OFFSET, BOTTOM_OFFSET];
  if (after.every((size, place) => isSame(size, before[place] ?? 0))) return changes;
  recomputeAll();
  changes += 1;
  return changes;
};
