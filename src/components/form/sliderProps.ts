import { sliderKeys } from './sliderKeys';

interface SliderValue {
  max: number;
  now: number;
  /** The value for screen readers. */
  text: string;
}

/** Props that make a view a slider for the keyboard and screen readers, which move it in steps. */
export const sliderProps = ({ max, now, text }: SliderValue, onStep: (step: 1 | -1) => void) => ({
  ...sliderKeys(onStep),
  role: 'slider' as const,
  accessible: true,
  focusable: true,
  tabIndex: 0 as const,
  'aria-valuemin': 0,
  'aria-valuemax': max,
  'aria-valuenow': now,
  'aria-valuetext': text,
  accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
  onAccessibilityAction: ({ nativeEvent }: { nativeEvent: { actionName: string } }) =>
    onStep(nativeEvent.actionName === 'increment' ? 1 : -1),
});

/** The same for a video's progress, from 0 to 1. */
export const seekBarProps = (progress: number, text: string, onStep: (step: 1 | -1) => void) => ({
  'aria-label': '播放进度',
  ...sliderProps({ max: 100, now: Math.round(progress * 100), text }, onStep),
});
