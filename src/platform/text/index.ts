import { createElement, type ComponentType } from 'react';
import { Platform } from 'react-native';
import type { FixTextScale } from './types';

// The module itself, not a copy of its names: everyone else reads from it too.
const reactNative = require('react-native') as Record<Name, Original>;

type Name = 'Text' | 'TextInput';
type TextProps = { style?: unknown; allowFontScaling?: boolean };
type Original = ComponentType<TextProps> & { State?: unknown };

// Some Android phones cut off the last character of a text in the maker's own font.
const baseStyle = Platform.OS === 'android' ? { fontFamily: '' } : undefined;

const withFixedScale = (name: Name, View: Original): ComponentType<TextProps> => {
  const style = (own: unknown): unknown => (name === 'Text' && baseStyle ? [baseStyle, own] : own);
  const Fixed = (props: TextProps) =>
    createElement(View, { allowFontScaling: false, ...props, style: style(props.style) });
  // `TextInput.State` is read by others.
  return Object.assign(Fixed, { displayName: name, State: View.State });
};

/**
 * The app's layouts don't follow the system's font size. React Native has no setting for that and ignores default
 * properties, so the two components are replaced where everyone takes them from.
 */
export const fixTextScale = (() => {
  for (const name of ['Text', 'TextInput'] as const) {
    // Their code runs when somebody first takes them.
    const { get, value } = Object.getOwnPropertyDescriptor(reactNative, name) ?? {};
    let Fixed: ComponentType<TextProps> | undefined;
    Object.defineProperty(reactNative, name, {
      configurable: true,
      get: () => (Fixed ??= withFixedScale(name, (get ? get.call(reactNative) : value) as Original)),
    });
  }
}) satisfies FixTextScale;
