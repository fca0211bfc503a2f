import type { ViewProps } from 'react-native';

export type SetViewDefaults = () => void;

/** Props of the view around the whole app. */
export type KeptPresses = Pick<ViewProps, 'onStartShouldSetResponderCapture'>;
