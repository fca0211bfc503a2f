import type { PressableProps } from 'react-native';

type Turn = (step: 1 | -1) => void;
type Actions = Pick<PressableProps, 'accessibilityActions' | 'onAccessibilityAction'>;

/** Keys turn the pages in the browser only. */
export const pageKeys = (_turn: Turn): object => ({});

/** The actions that screen readers offer on the video. */
export const pageActions = (turn: Turn): Actions => ({
  accessibilityActions: [
    { name: 'next', label: '下一个视频' },
    { name: 'previous', label: '上一个视频' },
  ],
  onAccessibilityAction: ({ nativeEvent }) => turn(nativeEvent.actionName === 'next' ? 1 : -1),
});
