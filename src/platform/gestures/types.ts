import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';

/** What the app's root must be for gestures to reach the views inside. */
export type GestureRootView = ComponentType<ViewProps>;
