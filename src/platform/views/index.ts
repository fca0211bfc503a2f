import { createElement, type ComponentType, type ReactNode } from 'react';
import { Platform } from 'react-native';
import { withPhoneFont } from './phoneFont';
import type { SetViewDefaults } from './types';
import { useRoomForPinyin } from './useRoomForPinyin';

export { keptPresses } from './keptPresses';

type Props = Record<string, unknown>;
type View = ComponentType<Props> & { State?: unknown; Context?: unknown };

const isFunction = (View: View): View is View & ((props: Props) => ReactNode) => !View.prototype?.isReactComponent;

// The module itself, not a copy of its exports: all importers must see the replaced views.
const reactNative = require('react-native') as { Animated: object };

/** Created on first access, so that their modules stay lazy. */
const replace = (holder: object, name: string, complete: (props: Props) => Props): void => {
  const { get, value } = Object.getOwnPropertyDescriptor(holder, name) ?? {};
  let Completed: View | undefined;
  const create = (): View => {
    const Original = (get ? get.call(holder) : value) as View;
    // Texts are everywhere: calling the function spares each of them a component.
    const View = isFunction(Original)
      ? (props: Props) => Original(complete(props))
      : (props: Props) => createElement(Original, complete(props));
    // Other code reads these from the original.
    return Object.assign(View, { displayName: name, State: Original.State, Context: Original.Context });
  };
  Object.defineProperty(holder, name, { configurable: true, enumerable: true, get: () => (Completed ??= create()) });
};

const withFixedScale = (props: Props): Props => ({ allowFontScaling: false, ...props });

/** Otherwise the first tap after typing only closes the keyboard. */
const withTaps = (props: Props): Props => ({ keyboardShouldPersistTaps: 'handled', ...props });

/** Number keyboards of iPhones have no key that closes them: this adds one. Other keyboards ignore it. */
const withDone = (props: Props): Props => ({ inputAccessoryViewButtonLabel: '完成', ...withFixedScale(props) });

/** Called while the field renders, so it may use hooks. */
const useFieldProps =
  Platform.OS === 'ios' ? (props: Props): Props => withDone(useRoomForPinyin(props) as Props) : withDone;

const text =
  Platform.OS === 'android'
    ? (props: Props): Props => ({ ...withFixedScale(props), style: withPhoneFont(props.style) })
    : withFixedScale;

/**
 * React Native has no app-wide settings for its views, and ignores default properties. So the views are replaced in the
 * module that everyone imports: texts don't scale with the system's font size, lists accept taps while the keyboard is
 * open, each keyboard can be closed, and the end of a field can be written in pinyin.
 */
export const setViewDefaults = (() => {
  for (const holder of [reactNative, reactNative.Animated]) {
    replace(holder, 'Text', text);
    replace(holder, 'ScrollView', withTaps);
  }
  replace(reactNative, 'TextInput', useFieldProps);
}) satisfies SetViewDefaults;
