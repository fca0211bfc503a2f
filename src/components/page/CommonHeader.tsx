import { Component, type ContextType, type ReactNode } from 'react';
import {
  Text,
  View,
  type ColorValue,
  type LayoutChangeEvent,
  type StyleProp,
  type TextStyle,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { PressArea } from '../form/PressArea';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import * as Theme from '../theme/Theme';
import { GoBack } from './OwnBack';
import { PageName } from './PageName';

export interface CommonHeaderProps extends ViewProps {
  /** A solid bar in the page's flow; without it, a transparent one over the page's top. */
  untransparent?: boolean;
  title?: string;
  /** Shown directly after the title. */
  titleExtra?: ReactNode;
  /** The page's name for screen readers, if no title is shown. */
  pageName?: string;
  /** Fills the space between the two sides, for example with tabs. */
  titleComponent?: ReactNode;
  /** Replaces the back button. */
  headerBackButton?: ReactNode;
  backIconType?: string;
  backIconColor?: ColorValue;
  backIconHide?: boolean;
  headerBackTitle?: string;
  headerRight?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  headerBackTitleStyle?: StyleProp<TextStyle>;
  headerRightWrapperStyle?: StyleProp<ViewStyle>;
  /** `onBackPress` has to go back itself. */
  stopNavigateBack?: boolean;
  onBackPress?: () => void;
}

interface State {
  rightWidth: number;
}

/** The minimum width beside the title, for buttons. */
const SIDE = 48;
/** Otherwise a text button beside the title would look like a part of it. */
const GAP = 8;

/** The header bar of all screens. */
export class CommonHeader extends Component<CommonHeaderProps, State> {
  static override contextType = GoBack;

  override state: State = { rightWidth: SIDE };

  private goBack = (): void => {
    if (!this.props.stopNavigateBack) (this.context as ContextType<typeof GoBack>)();
    this.props.onBackPress?.();
  };

  /** If the title doesn't fit between two sides of equal width, the three parts are laid out in a row. */
  private get isRow(): boolean {
    return Theme.isEnlarged && Boolean(this.props.title);
  }

  /** The title is centred unless the buttons extend there. */
  private measureRight = ({ nativeEvent: { layout } }: LayoutChangeEvent): void => {
    const rightWidth = Math.max(SIDE, Math.ceil(layout.width) + GAP);
    if (rightWidth !== this.state.rightWidth) this.setState({ rightWidth });
  };

  private renderTitle(): ReactNode {
    const { title, titleExtra, titleStyle, untransparent } = this.props;
    if (!title) return null;
    const { rightWidth } = this.state;
    const { font_title_lg, font_header_title } = Theme.commonStyles;
    return (
      <View style={[styles.titleArea, this.isRow ? styles.titleInRow : { paddingRight: rightWidth }]}>
        {/* The additional width of the buttons compared with the back button, as long as the title leaves room for it. */}
        <View style={[styles.besideTitle, { flexBasis: this.isRow ? 0 : rightWidth - SIDE }]} />
        <View style={styles.titleWords}>
          <Text
            role="heading"
            numberOfLines={Theme.nameLines}
            ellipsizeMode="tail"
            style={[
              untransparent ? font_title_lg : font_header_title,
              styles.title,
              titleStyle,
              this.isRow && styles.smallTitle,
            ]}
          >
            {title}
          </Text>
          {titleExtra}
        </View>
        <View style={styles.besideTitle} />
      </View>
    );
  }

  private renderBackButton(): ReactNode {
    const { headerBackButton, backIconHide, backIconType = GLYPHS.back, untransparent } = this.props;
    const { headerBackTitle, headerBackTitleStyle } = this.props;
    if (headerBackButton) return headerBackButton;
    if (backIconHide) return null;
    const { backIconColor = untransparent ? Theme.color_base_ : Theme.color_background } = this.props;
    const isOnWhite = untransparent && styles.darkBackTitle;
    return (
      <PressArea aria-label="返回" onPress={this.goBack} style={[styles.side, styles.left, this.isRow && styles.inRow]}>
        <ZIcon type={backIconType} size={20} color={backIconColor} />
        {Boolean(headerBackTitle) && (
          <Text style={[Theme.commonStyles.font_header_title, isOnWhite, headerBackTitleStyle]}>{headerBackTitle}</Text>
        )}
      </PressArea>
    );
  }

  override render() {
    const { isRow } = this;
    const { untransparent, pageName, titleComponent, headerRight, headerRightWrapperStyle, style } = this.props;
    return (
      // The view ignores those of the header's props that it doesn't know.
      <View
        {...(this.props as ViewProps)}
        style={[styles.bar, untransparent ? styles.solid : styles.clear, isRow && styles.rowBar, style]}
      >
        {Boolean(pageName) && <PageName>{pageName ?? ''}</PageName>}
        {isRow && this.renderBackButton()}
        {this.renderTitle()}
        {titleComponent}
        {!isRow && this.renderBackButton()}
        {headerRight != null && (
          <View
            onLayout={this.measureRight}
            style={[styles.side, styles.right, isRow && styles.inRow, headerRightWrapperStyle]}
          >
            {headerRight}
          </View>
        )}
      </View>
    );
  }
}

const styles = Theme.createStyle({
  bar: { height: 44 + Theme.TOP_OFFSET, paddingTop: Theme.TOP_OFFSET },
  solid: { width: Theme.SCREEN_WIDTH, backgroundColor: Theme.color_background },
  clear: { ...Theme.overTop, height: 45 + Theme.TOP_OFFSET, zIndex: 100000 },
  titleArea: {
    flex: 1,
    flexDirection: 'row',
    width: '100%',
    alignItems: 'center',
    paddingLeft: SIDE,
  },
  besideTitle: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  titleWords: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  title: { flexShrink: 1, fontWeight: '700' },
  smallTitle: { fontSize: 14, lineHeight: 18 },
  rowBar: { flexDirection: 'row' },
  titleInRow: { width: 'auto', height: 44, paddingLeft: 2, paddingRight: 2 },
  inRow: { position: 'relative', top: 0, paddingHorizontal: 6 },
  side: {
    position: 'absolute',
    top: Theme.TOP_OFFSET,
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    paddingHorizontal: 16,
  },
  left: { left: 0 },
  right: { right: 0, justifyContent: 'flex-end' },
  darkBackTitle: { color: Theme.color_theme_darker },
});
