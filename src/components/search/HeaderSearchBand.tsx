import { Component, createRef, type ReactNode } from 'react';
import {
  Keyboard,
  Text,
  TextInput,
  View,
  type GestureResponderEvent,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { ESite } from '@/framework/config/enums/sites';
import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { PressArea } from '../form/PressArea';
import { plainField } from '../form/plainField';
import { ExtraButton } from '../header/ExtraButton';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon, type ZIconProps } from '../icon/ZIcon';
import { PageName } from '../page/PageName';
import { SiteSelector } from '../site/SiteSelector';
import * as Theme from '../theme/Theme';
import { openingField } from './openingField';
import { searchBandServices } from './searchBandServices';

export interface HeaderSearchBandProps extends ViewProps {
  /** "stack" shows the site selector first. */
  type?: string;
  /** "left" is an arrow at the start of the bar, "right" the text "取消" at its end. */
  backButton?: 'left' | 'right';
  /** The page's name for screen readers; empty if the page has a heading of its own. */
  pageName?: string;
  /** Without it there is no search box. */
  textInputProps?: TextInputProps & { getInputRef?: (input: TextInput | null) => void };
  /** Shown first in the search box, for example to choose what is searched. */
  boxStart?: ReactNode;
  /** Shown last in the search box, for example the number of results. */
  boxEnd?: ReactNode;
  showSearchIcon?: boolean;
  /** An icon after the input. */
  textExtraProps?: ZIconProps;
  showClearButton?: boolean;
  clearCallback?: () => void;
  /** The button for an image search, which Hangzhou doesn't have. */
  showStuButton?: boolean;
  showExtraButton?: boolean;
  extraButtonMoreType?: boolean;
  extraButtonStyle?: StyleProp<ViewStyle>;
  renderCustomRightComp?: (() => ReactNode) | null;
  darkModel?: boolean;
  textInputWrapperStyle?: StyleProp<ViewStyle>;
  textInputStyle?: StyleProp<TextStyle>;
  onBack?: (event: GestureResponderEvent) => void;
  /** Replaces going back. */
  onBackPress?: (event: GestureResponderEvent) => void;
  /** Called instead of focusing the search box, to open another screen for typing. */
  onInputPress?: () => void;
  /** Set by `Store.connect`. */
  site_current?: unknown;
}

/**
 * The box is lower than a comfortable touch area, so the areas of its buttons extend beyond it and must not be clipped.
 */
const boxEndSlop = { top: 6, bottom: 6, left: 4 };

/** The top bar of the search screens. */
@Store.connect(STATEKEYS.SITE_CURRENT_SITE)
export class HeaderSearchBand extends Component<HeaderSearchBandProps> {
  private input = createRef<TextInput>();

  override componentDidMount(): void {
    this.props.textInputProps?.getInputRef?.(this.input.current);
  }

  private goBack = (event: GestureResponderEvent): void => {
    const { onBack, onBackPress } = this.props;
    if (onBackPress) return onBackPress(event);
    Navigator.back();
    onBack?.(event);
  };

  private searchImage = (): void => {
    Keyboard.dismiss();
    searchBandServices.searchImage(() => undefined);
  };

  private pressBox = (): void => {
    const { onInputPress } = this.props;
    if (onInputPress) onInputPress();
    else this.input.current?.focus();
  };

  private renderBackArrow(): ReactNode {
    const { darkModel } = this.props;
    const color = darkModel ? Theme.color_background : Theme.color_base;
    return (
      <PressArea
        aria-label="返回"
        hitSlop={4}
        onPress={this.goBack}
        style={[styles.back, darkModel && styles.darkBack]}
      >
        <ZIcon type={GLYPHS.back} size={20} color={color} />
      </PressArea>
    );
  }

  /** The colour of the placeholder and the icons in the search box. */
  private get hintColor(): string {
    return this.props.darkModel ? Theme.color_gray : Theme.color_default_font;
  }

  private renderBoxEnd(): ReactNode {
    const { clearCallback, showClearButton, showStuButton, textExtraProps } = this.props;
    const hasPictureSearch = showStuButton && Store.get(STATEKEYS.SITE_CURRENT_SITE)?.zdid !== ESite.HZ;
    return (
      <>
        {textExtraProps && (
          <View style={styles.extra}>
            <ZIcon size="xs" color={this.hintColor} {...textExtraProps} />
          </View>
        )}
        {showClearButton && (
          <PressArea
            keepsFocus
            aria-label="清空"
            hitSlop={{ ...boxEndSlop, left: hasPictureSearch ? 16 : 8 }}
            onPress={clearCallback}
            style={[styles.clear, !hasPictureSearch && styles.lastInBox]}
          >
            <ZIcon type={GLYPHS.clearSearch} size="xs" color={this.hintColor} />
          </PressArea>
        )}
        {hasPictureSearch && (
          <PressArea aria-label="拍照搜索" hitSlop={boxEndSlop} onPress={this.searchImage} style={styles.camera}>
            <ZIcon type={GLYPHS.searchByPicture} size="xs" color={this.hintColor} />
          </PressArea>
        )}
      </>
    );
  }

  private renderBox(textInputProps: TextInputProps & { getInputRef?: unknown }): ReactNode {
    const {
      boxStart,
      boxEnd,
      darkModel,
      onInputPress,
      showSearchIcon = true,
      textInputStyle,
      textInputWrapperStyle,
    } = this.props;
    const { getInputRef: _getInputRef, style, ...input } = textInputProps;
    const isLast = !this.props.textExtraProps && !this.props.showClearButton && !this.props.showStuButton;
    return (
      <PressArea
        role="none"
        pressedOpacity={1}
        onPress={this.pressBox}
        style={[styles.box, darkModel && styles.darkBox, textInputWrapperStyle]}
      >
        {boxStart}
        {showSearchIcon && (
          <View style={styles.magnifier}>
            <ZIcon type={GLYPHS.search} size="xs" color={this.hintColor} />
          </View>
        )}
        <TextInput
          ref={this.input}
          aria-label="搜索"
          placeholderTextColor={this.hintColor}
          underlineColorAndroid="transparent"
          {...input}
          {...(onInputPress && openingField(onInputPress))}
          clearButtonMode="never"
          returnKeyType="search"
          style={[styles.input, isLast && styles.lastInput, darkModel && styles.darkInput, textInputStyle, style]}
        />
        {this.renderBoxEnd()}
        {boxEnd}
      </PressArea>
    );
  }

  private renderRight(): ReactNode {
    const { backButton, darkModel, extraButtonMoreType, extraButtonStyle, showExtraButton } = this.props;
    if (showExtraButton) {
      const iconColor = darkModel ? Theme.color_background : undefined;
      return (
        <ExtraButton type={extraButtonMoreType ? 'more' : 'plus'} iconColor={iconColor} style={extraButtonStyle} />
      );
    }
    return backButton === 'right' ? null : this.props.renderCustomRightComp?.();
  }

  override render() {
    const { backButton, children, darkModel, onInputPress, style, textInputProps, type = 'stack' } = this.props;
    const { pageName = onInputPress ? '搜索结果' : '搜索' } = this.props;
    return (
      // The view ignores those of the bar's props that it doesn't know.
      <View
        {...(this.props as ViewProps)}
        style={[styles.bar, backButton === 'right' && type !== 'stack' && styles.boxFirst, style]}
      >
        {backButton && pageName !== '' && <PageName>{pageName}</PageName>}
        {type === 'stack' && <SiteSelector />}
        {backButton === 'left' && this.renderBackArrow()}
        {textInputProps && this.renderBox(textInputProps)}
        {this.renderRight()}
        {backButton === 'right' && (
          <PressArea hitSlop={4} onPress={this.goBack} style={styles.back}>
            <Text style={[Theme.commonStyles.font_base, darkModel && styles.lightText]}>取消</Text>
          </PressArea>
        )}
        {children}
      </View>
    );
  }
}

const styles = Theme.createStyle({
  bar: {
    width: Theme.SCREEN_WIDTH,
    minHeight: 44 + Theme.TOP_OFFSET,
    paddingTop: Theme.TOP_OFFSET,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    zIndex: 200,
    backgroundColor: Theme.color_background,
  },
  /** At the other end, the button has a margin of its own. */
  boxFirst: { paddingLeft: 12 },
  back: { paddingVertical: 8, paddingHorizontal: 16 },
  darkBack: { backgroundColor: '#222222' },
  lightText: { color: Theme.color_background },
  box: {
    flex: 1,
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 16,
    backgroundColor: Theme.color_background_gray,
  },
  darkBox: { backgroundColor: '#444444' },
  magnifier: { marginLeft: 12 },
  input: { ...Theme.commonStyles.textInput, flexShrink: 1, minWidth: 0, ...plainField },
  /** Space for the round end. */
  lastInput: { paddingRight: 12 },
  darkInput: { color: Theme.color_background },
  extra: { flex: 1 },
  clear: { height: '100%', paddingLeft: 12, justifyContent: 'center' },
  lastInBox: { paddingRight: 8 },
  camera: { height: '100%', paddingLeft: 10, paddingRight: 14, justifyContent: 'center' },
});
