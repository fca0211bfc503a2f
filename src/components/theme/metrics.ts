import { Dimensions, Platform, StatusBar } from 'react-native';
import { initialWindowMetrics, type Metrics } from 'react-native-safe-area-context';
import { recomputeAll } from './computeOnResize';
import { insetsOf } from './insets';

/** In a browser the app keeps to a frame of a phone's width. */
const WIDEST_FRAME = 480;
const FIRST_NOTCH_HEIGHTS = [812, 844];

export const isIOS = Platform.OS === 'ios';

export let SCREEN_WIDTH: number;
export let SCREEN_HEIGHT: number;

/**
 * Everything is shown so large that rows have to become two: the largest display sizes, a browser at 200 %. Most rows
 * wrap by themselves, and the values below know the rest.
 */
export let isEnlarged: boolean;
/** For pictures, margins and wide columns: half the size there, so that text has enough room. */
export const halfIfEnlarged = (size: number): number => (isEnlarged ? size / 2 : size);
/** For large text and controls: four fifths of the size there. */
export const smallerIfEnlarged = (size: number): number => (isEnlarged ? size * 0.8 : size);
/** For the names in a bar, which doesn't grow with its lines. */
export const barNameSize = (fontSize: number, lineHeight: number) =>
  isEnlarged ? { fontSize: 12, lineHeight: 15 } : { fontSize, lineHeight };
/** `numberOfLines` of names and titles. */
export let nameLines: number;
/** `flexWrap` of a row that usually cuts its longest text. There, what has no room beside it stands below. */
export let rowWrap: 'wrap' | 'nowrap';
/** Dialogs keep this much of the page beside them free, however wide they want to be. */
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

/** Window and safe-area sizes are rounded differently. */
const isSame = (one: number, other: number): boolean => Math.abs(one - other) < 1;

/** Android may start the app before it has laid out the window. */
let isLaidOut = Boolean(initialWindowMetrics);
let changes = 0;

/**
 * Follows a phone that is folded, a window that shares the display, and the system's bars. Gives how often there was
 * something to follow.
 */
export const updateMeasures = ({ frame, insets }: Metrics): number => {
  const isSameWidth = isSame(frame.width, SCREEN_WIDTH);
  // The keyboard may make the window lower, and hide the bar at its foot.
  const hasKeyboard = isLaidOut && isSameWidth && frame.height < SCREEN_HEIGHT - 1;
  if (Platform.OS === 'web' || hasKeyboard) return changes;
  isLaidOut = true;
  const before = [SCREEN_WIDTH, SCREEN_HEIGHT, TOP_OFFSET, BOTTOM_OFFSET];
  setMeasures(frame.width, frame.height, insets);
  const after = [SCREEN_WIDTH, SCREEN_HEIGHT, TOP_OFFSET, BOTTOM_OFFSET];
  if (after.every((size, place) => isSame(size, before[place] ?? 0))) return changes;
  recomputeAll();
  changes += 1;
  return changes;
};
