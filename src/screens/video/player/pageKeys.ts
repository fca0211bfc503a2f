import type { PressableProps } from 'react-native';

type Turn = (step: 1 | -1) => void;
type Actions = Pick<PressableProps, 'accessibilityActions' | 'onAccessibilityAction'>;

/** Phones have no keys for it. */
export const pageKeys = (_turn: Turn): object => ({});

/** What a screen reader offers on the video. */
export const pageActions = (turn: Turn): Actions => ({
  accessibilityActions: [
    { name: 'next', label: '下一个视频' },
    { name: 'previous', label: '上一个视频' },
  ],
  onAccessibilityAction: ({ nativeEvent }) => turn(nativeEvent.actionName === 'next' ? 1 : -1),
});
