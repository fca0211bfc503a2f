import { Component, type ReactNode } from 'react';
import {
  KeyboardAvoidingView,
  type KeyboardAvoidingViewProps,
  type StatusBarProps,
  type StatusBarStyle,
} from 'react-native';
import type { StateKey } from '@/framework/store/stateKey';
import { Store } from '@/framework/store/Store';
import * as Theme from '../theme/Theme';
import { CommonHeader, type CommonHeaderProps } from './CommonHeader';
import { OwnBack } from './OwnBack';
import { PageStatusBar } from './PageStatusBar';

export interface ScreenProps extends Omit<KeyboardAvoidingViewProps, 'behavior'> {
  children?: ReactNode;
  /** How the page avoids the keyboard, which covers it on both systems; "auto" leaves that to the page. */
  behavior?: KeyboardAvoidingViewProps['behavior'] | 'auto';
  /** Together with `targetStateKey`: moving a finger on the page clears that key. */
  responsive?: boolean;
  targetStateKey?: StateKey<string>;
  disableStatusBar?: boolean;
  barStyle?: StatusBarStyle;
  statusBarProps?: StatusBarProps;
  headerTitle?: string;
  headerTransparent?: boolean;
  headerProps?: CommonHeaderProps;
  /** What the header and the phone's back key do in place of going back. iPhones can't be swiped back then. */
  onBack?: () => unknown;
  /** The key of `onBack` in `Navigator.customBackHandler`. */
  backKey?: string;
}

/** The frame of a page: status bar, optional header, and content that avoids the keyboard. */
export class Screen extends Component<ScreenProps> {
  /** At most one card of a list shows its buttons: the one whose value is stored under this key. */
  static setActiveValue(this: void, key: StateKey<string> | undefined, value: string): void {
    if (key) Store.update(key, value);
  }

  static clearActiveValue(this: void, key: StateKey<string> | undefined): void {
    Screen.setActiveValue(key, '');
  }

  private clearOnMove = (): void => {
    const { targetStateKey } = this.props;
    if (targetStateKey && Store.get(targetStateKey)) Screen.clearActiveValue(targetStateKey);
  };

  override render() {
    const { children, behavior = 'padding', responsive, targetStateKey, style } = this.props;
    const { disableStatusBar, barStyle, statusBarProps, headerTitle, headerTransparent, headerProps } = this.props;
    const { onBack, backKey } = this.props;
    const hasHeader = Boolean(headerTitle || headerTransparent);
    return (
      // The view ignores those of the page's props that it doesn't know.
      <KeyboardAvoidingView
        {...(this.props as KeyboardAvoidingViewProps)}
        {...(responsive && targetStateKey && { onTouchMove: this.clearOnMove })}
        behavior={behavior === 'auto' ? undefined : behavior}
        style={[styles.page, style]}
      >
        {!disableStatusBar && <PageStatusBar barStyle={barStyle} statusBarProps={statusBarProps} />}
        <OwnBack onBack={onBack} backKey={backKey}>
          {hasHeader && <CommonHeader title={headerTitle} untransparent={!headerTransparent} {...headerProps} />}
          {children}
        </OwnBack>
      </KeyboardAvoidingView>
    );
  }
}

const styles = Theme.createStyle({
  page: {
    flex: 1,
    flexDirection: 'column',
    width: Theme.SCREEN_WIDTH,
    backgroundColor: Theme.color_background_gray,
  },
});
